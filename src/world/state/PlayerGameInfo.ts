import { pool } from '../../engine/core/pool.ts';
import type { PlayerData } from './PlayerData.ts';

/** The statistics of one figure in a match. The results are computed from them. */
export class PlayerGameInfo {
  static readonly ClassName = 'PlayerGameInfo';

  /** Must be set after `create`. */
  playerData!: PlayerData;

  /** The total fill that it has put into crystals. */
  Strike = 0;
  /** The number of quarters of crystals that it has completed. */
  crystalNum = 0;
  rescueNum = 0;
  mainRoleHideNum = 0;
  /** The number of times that it was knocked down. */
  collapseNum = 0;
  beDamageNum = 0;
  /** The number of times that a conversion circle caught it. */
  beAbsorbNum = 0;
  /** The time during which a monster was after it, in milliseconds. */
  pinMonsterTime = 0;

  attkNum = 0;
  hitNum = 0;
  damageNum = 0;
  hitDownNum = 0;
  /** The number of times that it hit a hider who was filling a crystal. */
  stopCrystalNum = 0;
  /** The number of its skills that have hit somebody. */
  contain = 0;

  // These four are always 0, because nothing counts them.
  Cure = 0;
  killNum = 0;
  tranferNum = 0;
  summonMonsterNum = 0;

  /** Whether it's getting into a hide point. */
  flag_tryHiding = false;
  /** Whether it was hit while getting into a hide point. */
  flag_hitWithHiding = false;
  /** Whether the player is down and nobody has started to help. */
  flag_failNoTreat = false;

  static create(): PlayerGameInfo {
    const info = pool.create(PlayerGameInfo.ClassName, () => new PlayerGameInfo());
    info.reset();
    return info;
  }

  reset(): void {
    Object.assign(this, new PlayerGameInfo(), { playerData: this.playerData });
  }

  recover(): void {
    pool.give(PlayerGameInfo.ClassName, this);
  }
}
