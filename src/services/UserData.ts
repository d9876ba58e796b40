import { storage } from '../engine/host/storage.ts';
import { timer } from '../engine/time/timer.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import type { SkinMonsterRow, SkinRoleRow } from './config/rows/characters.ts';
import { SharedProfile } from './profile/SharedProfile.ts';
import { StoredProfile } from './profile/StoredProfile.ts';

const DAY_CHECK_MS = 30_000;
const OUTER_AD_PAUSE_MS = 20_000;

type SkinRow = SkinRoleRow | SkinMonsterRow;

/** The player's profile: possessions, progress and choices. Also holds values that only matter until the page is closed. */
export class UserData extends SharedProfile {
  static readonly instance = new UserData();

  // ---- The running match
  /** The fill of all crystals together, up to `MaxCrystal`. */
  CrystalNum = 0;
  /** The number of full crystals, no matter who filled them. */
  CrystalAdd = 0;
  MaxCrystal = 4000;
  /** The player's skin in this match. */
  NowTryID = -1;
  /** The number of chips that the player gets for this skin if it's only on trial. −1 if it isn't. */
  NowTryOutRewardNum = -1;
  /** In game time, which doesn't run during pauses. */
  startGameTime = 0;
  /** The time of the last ad before a call of the minion. */
  lastCallTime = 0;
  /** False while the player is dazed by a blow in the tutorial, and can't walk. */
  isstand = true;
  NowSp?: SkinRow;

  // ---- Until the page is closed
  PlayGameTimes = 0;
  rankViewBtnPos = false;
  /** The host's scene number, which tells how the game was opened; −1: unknown. */
  sceneNum = -1;
  /** Whether an advertisement may follow an event in a match. */
  canshowTs = true;
  /** Whether an advertisement may be shown in the lobby. */
  canshowWw = true;

  /** Loads the profile from the device, and combines it with the server's copy if that's there. Called again when the tutorial starts. */
  init(): void {
    this.loadLocalCache();
    this.readServeData();
    // Set without recording a change, which would be repeated on another device's profile and replace the player's choice there.
    this.setInitial('_curTryRoleSkin');
    this.setInitial('_curTryMonsterSkin');
    this.readCacheTime();
    timer.loop(DAY_CHECK_MS, this, this.onUpdate);
    EventMgr.instance.on(EventName.TASK_EVENT_VIDEO, this, this.countFilm);
    const icon = Math.trunc(Number(storage.get(StoredProfile.storageKey('_headIconId'))) || 0);
    const icons = this._roleSkins.length + this._monsterSkins.length;
    if (icon < 1 || icon > Math.max(1, icons)) this.replace('_headIconId', 1);
    this.onUpdate();
  }

  setNowSp(skin: SkinRow | undefined): void {
    this.NowSp = skin;
  }

  getNowSP(): SkinRow | undefined {
    return this.NowSp;
  }

  static startCoundownTs(): void {
    timer.once(GameConst.cpjg * 1000, UserData, () => {
      UserData.instance.canshowTs = true;
      console.log('提示广告重置');
    });
  }

  static startCoundownWW(): void {
    timer.once(OUTER_AD_PAUSE_MS, UserData, () => {
      UserData.instance.canshowWw = true;
      console.log('外围广告重置');
    });
  }
}
