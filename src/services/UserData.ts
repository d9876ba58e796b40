import { storage } from '../engine/host/storage.ts';
import { timer } from '../engine/time/timer.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameConst } from '../shell/GameConst.ts';
import type { SkinMonsterRow, SkinRoleRow } from './config/rows/characters.ts';
import { ProfileRules } from './profile/ProfileRules.ts';
import { StoredProfile } from './profile/StoredProfile.ts';

const DAY_CHECK_MS = 30_000;
const OUTER_AD_PAUSE_MS = 20_000;

type SkinRow = SkinRoleRow | SkinMonsterRow;

/** The player: what he owns, has reached and has chosen, and what only this run needs to know. */
export class UserData extends ProfileRules {
  static readonly instance = new UserData();

  // ---- The running match
  /** How full all crystals are, up to `MaxCrystal`. */
  CrystalNum = 0;
  /** How many crystals are full, whoever filled them. */
  CrystalAdd = 0;
  MaxCrystal = 4000;
  /** The skin that the player wears in this match, and how many of its chips he gets if it is only borrowed; −1: none. */
  NowTryID = -1;
  NowTryOutRewardNum = -1;
  /** By the game's clock, which stands still in pauses. */
  startGameTime = 0;
  /** When the monster last summoned. */
  lastCallTime = 0;
  /** The tutorial waits for the joystick. */
  isstand = true;
  NowSp?: SkinRow;

  // ---- This run
  PlayGameTimes = 0;
  rankViewBtnPos = false;
  /** From where the host opened the game; −1: not told. */
  sceneNum = -1;
  /** An advertisement may follow on something that happened in a match. */
  canshowTs = true;
  /** One may come up in the lobby. */
  canshowWw = true;

  /** Reads what the device and the server hold. Runs again when the tutorial begins. */
  init(): void {
    this.loadLocalCache();
    this.readServeData();
    this.curTryRoleSkin = -1;
    this.curTryMonsterSkin = -1;
    this.readCacheTime();
    timer.loop(DAY_CHECK_MS, this, this.onUpdate);
    EventMgr.instance.on(EventName.TASK_EVENT_VIDEO, this, this.countFilm);
    const icon = Math.trunc(Number(storage.get(StoredProfile.storageKey('_headIconId'))) || 0);
    const icons = this._roleSkins.length + this._monsterSkins.length;
    if (icon < 1 || icon > Math.max(1, icons)) this.headIconId = 1;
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
    }, [], false);
  }

  static startCoundownWW(): void {
    timer.once(OUTER_AD_PAUSE_MS, UserData, () => {
      UserData.instance.canshowWw = true;
      console.log('外围广告重置');
    }, [], false);
  }
}
