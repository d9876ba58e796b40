import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { BaseSystem } from '../entity/BaseSystem.ts';
import type { SkillData } from '../skill/SkillData.ts';
import type { BasePropEntity } from './BasePropEntity.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    PropSystem: PropSystem;
  }
}

declare module '../entity/BaseRoleEntity.ts' {
  interface RoleParts {
    propSystem: PropSystem;
  }
}

const SLOTS = 3;
const EMPTY = -1;

/** The props that a figure carries. */
export class PropSystem extends BaseSystem {
  readonly maxPropNum = SLOTS;
  readonly totalMaxPropNum = SLOTS;
  /** Prop ids by slot; −1: empty. */
  suitProps: number[] = [];
  suitPropEntities: (BasePropEntity | null)[] = [];

  initSuitProps(): void {
    this.suitProps = Array<number>(this.totalMaxPropNum).fill(EMPTY);
    this.suitPropEntities = Array<null>(this.totalMaxPropNum).fill(null);
  }

  get emptyNum(): number {
    return this.suitProps.filter(id => id === EMPTY).length;
  }

  hasEmpityPos(): boolean {
    return this.emptyNum > 0;
  }

  /** Puts a prop into the first free slot and returns that slot; −1: all are taken. The caller must set the owner. */
  addPropEntity(prop: BasePropEntity): number {
    const index = this.suitProps.indexOf(EMPTY);
    if (index < 0) return index;
    this.addPropEntityByIndex(prop, index);
    EventMgr.instance.event(EventName.UpdateHeadIcon, this.entity);
    return index;
  }

  /** Replaces the prop in a slot. */
  addPropEntityByIndex(prop: BasePropEntity, index: number): void {
    this.removePropEntityByIndex(index);
    this.suitProps[index] = prop.cfg.id;
    this.suitPropEntities[index] = prop;
    prop._index = index;
  }

  removePropEntityByIndex(index: number): void {
    this.takeOut(index)?.recover();
  }

  /** Removes the prop whose skill has just taken effect. */
  removePropEntityBySkillData(used: SkillData): BasePropEntity | null {
    if (GameConst.debug_prop) return null;
    const index = this.suitPropEntities.findIndex(prop => prop?.skillData.id === used.copyOrginId);
    const prop = this.suitPropEntities[index] ?? null;
    if (prop) this.removePropEntityByIndex(index);
    return prop;
  }

  /** Takes out the first prop and keeps its model, so that it can be put on the map again. */
  removeProp(): BasePropEntity | null {
    return this.takeOut(this.suitPropEntities.findIndex(prop => prop !== null));
  }

  private takeOut(index: number): BasePropEntity | null {
    const prop = this.suitPropEntities[index];
    if (!prop) return null;
    this.suitProps[index] = EMPTY;
    this.suitPropEntities[index] = null;
    return prop;
  }
}
