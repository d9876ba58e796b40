import { clock } from '../../engine/time/clock.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import { ServerApi } from '../../services/server/ServerApi.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { GamePhase } from '../../world/state/GamePhase.ts';
import type { Control } from '../controls.ts';
import { coolMsOf } from './coolMsOf.ts';
import { SkillDeed } from './SkillDeed.ts';

/** The code of the server switch for a video ad before a call. */
const FILM_SWITCH = 'yxz';
/** The minimum time between two of these ads. */
const FILM_EVERY_MS = 240_000;

/** Calls the hunter's minion. */
export class Call extends SkillDeed {
  readonly button = 'call_btn';
  readonly control: Control = 'call';
  protected readonly coolMs = coolMsOf((this.player.roleData.skinCfg as SkinMonsterRow).summonSkill[0]);

  do(): boolean {
    const isFilmDue = clock.now() - UserData.instance.lastCallTime >= FILM_EVERY_MS;
    if (GameConst.getSwitch(FILM_SWITCH) && isFilmDue) this.callAfterFilm();
    else this.call();
    return true;
  }

  private call(): void {
    this.board.setData('CallEntity', this.match.monsterEntities[0] ?? null);
    UserData.instance.dailySummon++;
  }

  /** Plays the ad first. The minion comes even if the player doesn't watch to the end. */
  private callAfterFilm(): void {
    const { night, mapMgr } = this.match;
    if (GameConst.DebugLog) console.log('召唤误触');
    AndroidMgr.playVideoAD(isWatched => {
      if (isWatched) ServerApi.setAdTime();
      UserData.instance.lastCallTime = clock.now();
      // The match may have ended in the meantime.
      if (this.match.night !== night || this.match.curPhase.value !== GamePhase.InGame) return;
      this.call();
      SoundMgr.instance.playBGM(mapMgr.curMap.stage.music.hunter);
    });
  }
}
