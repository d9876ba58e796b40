import { clock } from '../../engine/time/clock.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { Slot } from '../../world/tree/Slot.ts';
import { distanceBetween, hunterOf } from '../common/figures.ts';
import { isBarred } from './dangers.ts';

interface Memories {
  readonly roleMState: readonly MemoryState<BaseRoleEntity>[];
  readonly selfRoleMState: readonly MemoryState<BaseRoleEntity>[];
}

/** The distance from which a hider sees that somebody else is helping, in metres. */
const SIGHT = 40;
/** If a conversion is farther than this, a rescue would be too late. 1 is a finished puppet. */
const TOO_LATE = 0.9;
/** A hider doesn't start a rescue until it hasn't been hunted for this time. */
const BREATH_MS = 500;
/** When a teammate has been down this long without help, a hider that didn't want to help decides again. */
const CALL_MS = 1500;

/**
 * Chooses the fallen teammate that an AI hider helps. Several hiders may set out, so that one can help while a hunter
 * chases another.
 */
export class Rescuer {
  private readonly fallen: Slot<'TreatTarget'>;
  private huntedAt = -Infinity;
  private calledAt: number | null = null;

  constructor(
    private readonly entity: BaseRoleEntity,
    private readonly memory: Memories,
  ) {
    this.fallen = new Slot(entity.bttree, BTDataName.TreatTarget);
  }

  update(): void {
    const { stateSystem, attrSystem } = this.entity;
    if (!stateSystem.isUp || stateSystem.isAbsorb) return;
    if (hunterOf(this.entity, stateSystem.gameMgr.monsterCampEntities)) {
      this.huntedAt = clock.currTimer;
      return;
    }
    const friend = this.fallen.value;
    if (!attrSystem.canRescue && stateSystem.gameMgr.isPattern(PatternType.Normal)) this.thinkAgain();
    if (!friend && attrSystem.canRescue && clock.currTimer - this.huntedAt >= BREATH_MS) this.choose();
    else if (friend && (!needsHelp(friend) || this.isHelped(friend))) this.leave(friend);
  }

  private thinkAgain(): void {
    if (!this.called) this.calledAt = null;
    else this.calledAt ??= clock.currTimer;
    if (this.calledAt === null || clock.currTimer - this.calledAt < CALL_MS) return;
    this.calledAt = null;
    this.entity.attrSystem.thinkAgain();
  }

  /** A fallen teammate that nobody is helping. */
  private get called(): MemoryState<BaseRoleEntity> | undefined {
    return this.memory.roleMState.find(each => each.entity !== this.entity && !each.isSomeControl() && needsHelp(each.entity));
  }

  private choose(): void {
    const record = this.called;
    if (!record || isBarred(record.entity, this.entity)) return;
    const { _index } = this.entity;
    record.addLockArr(_index);
    this.memory.selfRoleMState[record.entity._index]!.addLockArr(_index);
    this.entity.bttree.reset();
    this.fallen.value = record.entity;
  }

  private leave(friend: BaseRoleEntity): void {
    this.memory.roleMState[friend._index]?.leave(this.entity);
    this.fallen.value = null;
    this.entity.bttree.reset();
  }

  private isHelped(friend: BaseRoleEntity): boolean {
    const record = this.memory.roleMState[friend._index];
    return record !== undefined && record.isTakenFrom(this.entity) && distanceBetween(this.entity, friend) <= SIGHT;
  }
}

function needsHelp({ stateSystem, attrSystem }: BaseRoleEntity): boolean {
  return stateSystem.isDown && attrSystem.healthPoint <= 0 && stateSystem.toPuppetProgress <= TOO_LATE;
}
