import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { DynamicDifficultyRow, EnmityTriggerRow } from '../../services/config/rows/match.ts';
import { UserData } from '../../services/UserData.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { Sense } from '../../world/state/Aggro.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { RoleType } from '../../world/state/RoleType.ts';

/** A row of `cfg/enmityTrigger.json`. */
export enum SenseRow {
  Sight = '101',
  Hearing = '102',
  Attributes = '201',
  Crystals = '301',
}

/** The hunter with its targets, and what it has measured of each, by the target's index. */
export interface Observer {
  readonly entity: BaseRoleEntity;
  readonly targets: readonly BaseRoleEntity[];
  readonly disToTargets: readonly number[];
  readonly heightDiffAbs: readonly number[];
  /** Targets that are dead or out of play, and targets that are out of sight, whose hatred fades. */
  readonly stopUpdates: readonly boolean[];
  readonly isDamping: readonly boolean[];
}

/** One sense of a hunter, with a value for each target. The value rises while the target is noticed, and fades afterwards. */
export abstract class PerceptionBase implements Sense {
  /** The values for others, rounded down to hundredths. */
  readonly hatredValues: number[];
  /** Whether the target of the last update was noticed. */
  isperceive = false;
  /** Whether the hunter hardly has this sense. */
  isflaw = false;

  protected readonly row: EnmityTriggerRow;
  /** The exact values, and those at which fading began. */
  private readonly values: number[];
  private readonly fadesFrom: number[];
  /** When fading began; null while a value doesn't fade. */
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

  /** The highest value; 0 if the hunter hardly has this sense. */
  get most(): number {
    return this.isflaw ? 0 : this.row.enmityMax;
  }

  /** Stores the value at which fading begins. */
  markDampingValue(index: number): void {
    this.fadesFrom[index] = this.values[index]!;
  }

  /** Sets the value to a share of the one that `markDampingValue` stored. */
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

  /** Sets the value of a target that is noticed. */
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

  /** Sets a value, and ends its fading: the next time it fades from here. */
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
