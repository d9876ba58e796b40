import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { MonsterRow, RoleRow } from '../../services/config/rows/characters.ts';
import { RandomNum } from '../../shell/numbers/chance.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { BuffHolder } from './BuffHolder.ts';
import { BuffId } from './BuffId.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    AttrSystem: AttrSystem;
  }
}

declare module '../entity/BaseRoleEntity.ts' {
  interface RoleParts {
    attrSystem: AttrSystem;
  }
}

/** The mode in which damage ignores the figure's defence. */
export const PASSES_DEFENCE = 2;

/** Attributes that can be read by name. */
export class AttrName {
  static readonly healthPoint = 'healthPoint';
  static readonly attackPoint = 'attackPoint';
  static readonly defensePoint = 'defensePoint';
}

/** A figure's attributes: health, strength, defence, speed and buffs. */
export class AttrSystem extends BuffHolder {
  attrCfg!: RoleRow | MonsterRow;
  /** An integer from 0 to the row's value. */
  healthPoint = 0;
  attackPoint = 0;
  /** Subtracted from the damage of each blow. */
  defensePoint = 0;
  /** Factor on its speed. */
  speedPer = 1;
  /** A factor on the time for which it can stay in a hide point. */
  breathHoldTime = 1;
  /** The damage that its shield can still absorb. */
  Shieldvalue = 0;
  /** Despite the name, true means that nobody can see it. */
  isvisible = false;

  // ---- Character of an AI hider: random values that are compared with the risk of an action
  braveIndex = 100;
  readonly breavecowardValue = rollDecision();
  assistalongValue = rollDecision();
  canExhide = false;
  canEscape = false;
  canRescue = false;

  // ---- Values that a single buff stores here while it's active
  private addValue?: readonly number[];
  private dodge: readonly (readonly number[])[] = [];
  /** The chance of the next dodge. */
  beattAckRandom = 0;

  constructor(entity: BaseRoleEntity) {
    super(entity);
    this.updateRandomIndex();
  }

  initByCfg(row: RoleRow | MonsterRow): void {
    this.attrCfg = row;
    this.healthPoint = row.healthPoint;
    this.attackPoint = row.attackPoint;
    this.defensePoint = row.defensePoint;
  }

  // ---- Health

  /** Heals if `value` is positive, otherwise hurts. */
  countHp(value: number, mode = 1): void {
    if (value > 0) this.addHp(value);
    else this.reduceHp(value, mode);
    this.syncHp();
  }

  /** Defence reduces the damage, at most to zero. */
  reduceHp(value: number, mode = 1): void {
    if (mode === 1) this.healthPoint += Math.min(0, value + this.defensePoint);
    else if (mode === PASSES_DEFENCE) this.healthPoint += value;
  }

  addHp(value: number): void {
    this.setHp(this.healthPoint + value);
  }

  setHp(value: number): void {
    this.healthPoint = value;
    this.syncHp();
  }

  /** Restores this share of its full health. */
  reviveHp(share: number): void {
    this.setHp(Math.floor(this.entity.roleData.MaxHP * Math.min(1, share)));
  }

  /** Rounds and limits the health, and copies it to the record, where HUD and AI read it. */
  syncHp(): void {
    this.healthPoint = Math.min(this.attrCfg.healthPoint, Math.max(0, Math.floor(this.healthPoint)));
    this.entity.roleData.HP = this.healthPoint;
  }

  isFullHp(): boolean {
    return this.healthPoint === this.entity.roleData.MaxHP;
  }

  isDeadForValue(value: number): boolean {
    return this.healthPoint + value <= 0;
  }

  setShieldvalue(value: number): void {
    this.Shieldvalue = value;
  }

  /** Damages the shield. Damage beyond its remaining strength is lost. */
  recvalueOnShield(value: number): void {
    this.Shieldvalue = Math.max(0, this.Shieldvalue + value);
    if (this.Shieldvalue === 0) this.removeBuffById(BuffId.Shield);
  }

  // ---- Values of single buffs

  /** For the buff `CrystalMastery`: sets the widths of the perfect zone in degrees, by the number of perfect hits in a row. */
  setAddValue(values: readonly number[]): void {
    this.addValue = values;
  }

  getAddValue(): readonly number[] | undefined {
    return this.addValue;
  }

  resterAddValue(): void {
    this.addValue = undefined;
  }

  /** For the buff `Luck`: sets the range of the chance to dodge, and how a dodge and a hit change it. */
  setishasbuff701101001(range: readonly number[], steps: readonly number[]): void {
    this.dodge = [range, steps];
    this.beattAckRandom = range[0] ?? 0;
  }

  getishasbuff701101001(): readonly (readonly number[])[] {
    return this.dodge;
  }

  resterishasbuff701101001(): void {
    this.dodge = [];
    this.beattAckRandom = 0;
  }

  // ---- Character

  /** Draws a new random number for the decision whether to help. Called when a friend has been in need for a long time. */
  thinkAgain(): void {
    this.assistalongValue = rollDecision();
  }

  updateRandomIndex(): void {
    const demands = ConfigMgr.instance.getDeedDecisionCfg();
    if (!demands) return;
    this.canExhide = this.breavecowardValue > demands.courage_endHiding.value;
    this.canEscape = this.breavecowardValue <= demands.courage_fleeRisk_break.value;
    this.canRescue = this.assistalongValue > demands.cooperation_rescue.value;
  }

  override _update(): void {
    this.updateBuffs();
    this.updateRandomIndex();
  }
}

/** Draws a random number for a decision of an AI hider, from 1 to 100. */
export function rollDecision(): number {
  const [least = 1, most = 100] = ConfigMgr.instance.getDeedDecisionCfg()?.specificRollSection.value ?? [];
  return RandomNum(least, most);
}
