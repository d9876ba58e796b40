import { timer } from '../../engine/time/timer.ts';
import type { BaseRoleEntity } from './BaseRoleEntity.ts';
import type { BaseSystem } from './BaseSystem.ts';

type SystemClass<T extends BaseSystem> = new (entity: BaseRoleEntity) => T;

/** A figure's parts, in the order in which they were added: that is the order in which they're updated. */
export class EntitySysMgr {
  private readonly systems: BaseSystem[] = [];

  constructor(private readonly entity: BaseRoleEntity) {}

  /** Throws when the figure already has one: then the figure was built wrong. */
  addSystem<T extends BaseSystem>(cls: SystemClass<T>): T {
    if (this.getSystem(cls)) throw new Error(`无法添加${cls}系统，系统已存在`);
    const system = new cls(this.entity);
    this.systems.push(system);
    return system;
  }

  getSystem<T extends BaseSystem>(cls: SystemClass<T>): T | undefined {
    for (const system of this.systems) if (system instanceof cls) return system;
    return undefined;
  }

  updateSysCoolTimer(): void {
    for (const system of this.systems) system.resetCheckTimer();
  }

  update(): void {
    for (const system of this.systems) system._update();
  }

  /** The match is over: nothing that the parts still wait for happens. */
  destroy(): void {
    for (const system of this.systems) timer.clearAll(system);
  }
}
