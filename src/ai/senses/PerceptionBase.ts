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

/** Whose senses they are, and what it has measured of those whom it watches, by their place in its list. */
export interface Observer {
  readonly entity: BaseRoleEntity;
  readonly targets: readonly BaseRoleEntity[];
  readonly disToTargets: readonly number[];
  readonly heightDiffAbs: readonly number[];
  /** Of the dead nothing is noticed any more; and those who hide are being forgotten. */
  readonly stopUpdates: readonly boolean[];
  readonly isDamping: readonly boolean[];
}

/** One sense of a hunter: a value for each whom it watches. It rises while the sense is fed, and fades when it isn't. */
export abstract class PerceptionBase implements Sense {
  /** What it gives out, in hundredths. */
  readonly hatredValues: number[];
  /** The last one who was looked at has been noticed. */
  isperceive = false;
  /** It hardly has this sense. */
  isflaw = false;

  protected readonly row: EnmityTriggerRow;
  /** The exact values, and what they were when they began to fade. */
  private readonly values: number[];
  private readonly fadesFrom: number[];
  /** When that was; null: it doesn't fade. */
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

  /** The most that it can feel; a sense that is missing feels nothing. */
  get most(): number {
    return this.isflaw ? 0 : this.row.enmityMax;
  }

  /** Remembers from what it fades. */
  markDampingValue(index: number): void {
    this.fadesFrom[index] = this.values[index]!;
  }

  /** Leaves a share of what it was when that was marked. */
  damping(share: number, index: number): void {
    this.set(index, this.fadesFrom[index]! * share);
  }

  clearAllValues(index: number): void {
    this.set(index, 0);
  }

  setMaxValue(index: number): void {
    this.hatredValues[index] = this.row.enmityMax;
  }

  /** Of the dead and the hidden nothing new is noticed. */
  protected isDulled(index: number): boolean {
    return this._sys.stopUpdates[index]! || this._sys.isDamping[index]!;
  }

  /** The sense is fed. */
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

  /** What somebody at this distance is worth. */
  protected valueAt(distance: number): number {
    const { coeffi_1, coeffi_2, coeffi_3, coeffi_4, coeffi_5 } = this.row;
    return (coeffi_1 + coeffi_2 * distance) ** coeffi_3 * coeffi_4 + coeffi_5;
  }

  /** How sharp a hunter's senses are after so many wins or losses of the player. Puppets and robots don't care. */
  protected difficulty(): DynamicDifficultyRow | undefined {
    const { inPattern, roleData } = this._sys.entity;
    const cares = inPattern === PatternType.Normal && (roleData.type === RoleType.Boss || roleData.type === RoleType.Monster);
    return cares ? UserData.instance.getDynamicDifficultyCfgByStreak() : undefined;
  }

  /** What began to fade before doesn't come back: the next time it fades from here. */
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
