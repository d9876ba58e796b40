import { pool } from '../../engine/core/pool.ts';
import type { PlayerData } from './PlayerData.ts';

/** The statistics of one figure in a match. The results are computed from them. */
export class PlayerGameInfo {
  static readonly ClassName = 'PlayerGameInfo';

  /** Must be set after `create`. */
  playerData!: PlayerData;

  /** Fill that it put into crystals. */
  Strike = 0;
  /** Quarters of crystals that were completed by its tries. */
  crystalNum = 0;
  rescueNum = 0;
  mainRoleHideNum = 0;
  /** Times that it was knocked down. */
  collapseNum = 0;
  beDamageNum = 0;
  /** Times that a conversion circle caught it. */
  beAbsorbNum = 0;
  /** Milliseconds during which a monster was after it. */
  pinMonsterTime = 0;

  attkNum = 0;
  hitNum = 0;
  damageNum = 0;
  hitDownNum = 0;
  /** How often it hit a hider who was working on a crystal. */
  stopCrystalNum = 0;
  /** How many of its skills have hit somebody. */
  contain = 0;

  // Results show these four, but nothing counts them.
  Cure = 0;
  killNum = 0;
  tranferNum = 0;
  summonMonsterNum = 0;

  /** On its way into a hide point. */
  flag_tryHiding = false;
  /** It was hit on its way into a hide point. */
  flag_hitWithHiding = false;
  /** The player is down and nobody has begun to help. */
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
