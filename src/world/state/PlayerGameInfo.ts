import { pool } from '../../engine/core/pool.ts';
import type { PlayerData } from './PlayerData.ts';

/** What one figure did and suffered in a match; the results are made of it. */
export class PlayerGameInfo {
  static readonly ClassName = 'PlayerGameInfo';

  /** Set by whoever takes the record. */
  playerData!: PlayerData;

  /** Fill that it put into crystals. */
  Strike = 0;
  /** Quarters of crystals that became full while it worked on them. */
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
  /** Hits on somebody who was working on a crystal. */
  stopCrystalNum = 0;
  /** Skills that reached somebody. */
  contain = 0;

  // Results show these four, but nothing counts them.
  Cure = 0;
  killNum = 0;
  tranferNum = 0;
  summonMonsterNum = 0;

  /** On its way into a hide point. */
  flag_tryHiding = false;
  /** Was last hit on such a way. */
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
