import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { DynamicDifficultyRow, EnmityTriggerRow } from '../../services/config/rows/match.ts';
import { UserData } from '../../services/UserData.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { Sense } from '../../world/state/Aggro.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { RoleType } from '../../world/state/RoleType.ts';

/** The ids of the rows in `cfg/enmityTrigger.json`. */
export enum SenseRow {
  Sight = '101',
  Hearing = '102',
  Attributes = '201',
  Crystals = '301',
}

/** The hunter that uses a sense, with its targets and what it has measured for each of them. */
export interface Observer {
  readonly entity: BaseRoleEntity;
  readonly targets: readonly BaseRoleEntity[];
  readonly disToTargets: readonly number[];
  readonly heightDiffAbs: readonly number[];
  /** Whether each target is dead or out of play. */
  readonly stopUpdates: readonly boolean[];
  /** Whether each target is out of sight, so that the hatred of it fades. */
  readonly isDamping: readonly boolean[];
}

/** One sense of a hunter, with a value for each target. The value rises while the target is noticed, and fades afterwards. */
export abstract class PerceptionBase implements Sense {
  /** The values that other code reads, rounded down to hundredths. */
  readonly hatredValues: number[];
  /** Whether the target of the last update was noticed. */
  isperceive = false;
  /** Whether this sense is very weak in this hunter. */
  isflaw = false;

  protected readonly row: EnmityTriggerRow;
  /** The exact values. `hatredValues` contains the rounded ones. */
  private readonly values: number[];
  /** The values at which fading started. */
  private readonly fadesFrom: number[];
  /** The times at which fading started. Null while a value doesn't fade. */
  private readonly fadesSince: (number | null)[];

  constructor(
    protected readonly _sys: Observer,
    row: SenseRow,
  ) {
    const none = _sys.targets.map(() => 0);
    this.row = ConfigMgr.instance.getEnmityTriggerCfg()![row]!;
    this.hatredValues = [...none];
    this.values = [...none];
    this.fadesFrom = [...none];
    this.fadesSince = none.map(() => null);
  }

  /** The highest value, or 0 if this sense is very weak. */
  get most(): number {
    return this.isflaw ? 0 : this.row.enmityMax;
  }

  /** Stores the current value. Fading starts from it. */
  markDampingValue(index: number): void {
    this.fadesFrom[index] = this.values[index]!;
  }

  /** Sets the value to this share of the one stored by `markDampingValue`. */
  damping(share: number, index: number): void {
    this.set(index, this.fadesFrom[index]! * share);
  }

  clearAllValues(index: number): void {
    this.set(index, 0);
  }

  setMaxValue(index: number): void {
    this.hatredValues[index] = this.row.enmityMax;
  }

  /** Whether the target can't be noticed, because it's out of play or out of sight. */
  protected isDulled(index: number): boolean {
    return this._sys.stopUpdates[index]! || this._sys.isDamping[index]!;
  }

  /** Sets the value of a target that is being noticed. */
  protected feed(index: number, value: number): void {
    this.values[index] = value;
    this.fadesSince[index] = null;
    this.tell(index);
  }

  protected fade(index: number): void {
    if (this.fadesSince[index] === null) {
      this.fadesSince[index] = clock.currTimer;
      this.markDampingValue(index);
    }
    const { attenuationTime } = this.row;
    const share = attenuationTime > 0 ? 1 - (clock.currTimer - this.fadesSince[index]!) / attenuationTime : 0;
    this.values[index] = this.fadesFrom[index]! * Math.max(0, share);
    this.tell(index);
  }

  /** The value of a target at this distance. */
  protected valueAt(distance: number): number {
    const { coeffi_1, coeffi_2, coeffi_3, coeffi_4, coeffi_5 } = this.row;
    return (coeffi_1 + coeffi_2 * distance) ** coeffi_3 * coeffi_4 + coeffi_5;
  }

  /**
   * The difficulty row for the player's wins or losses in a row, which changes how far a hunter sees and hears. Puppets and
   * robots have none.
   */
  protected difficulty(): DynamicDifficultyRow | undefined {
    const { inPattern, roleData } = this._sys.entity;
    const cares = inPattern === PatternType.Normal && (roleData.type === RoleType.Boss || roleData.type === RoleType.Monster);
    return cares ? UserData.instance.getDynamicDifficultyCfgByStreak() : undefined;
  }

  /** Sets a value and ends its fading. */
  private set(index: number, value: number): void {
    this.values[index] = this.hatredValues[index] = value;
    this.fadesSince[index] = null;
  }

  private tell(index: number): void {
    const value = Math.min(this.row.enmityMax, Math.max(0, this.values[index]!));
    this.values[index] = value;
    this.hatredValues[index] = Math.floor(value * 100) / 100;
  }
}
