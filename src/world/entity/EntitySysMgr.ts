import { timer } from '../../engine/time/timer.ts';

interface Part {
  resetCheckTimer(): void;
  _update(): void;
}

/** Updates a figure's parts in each frame, the oldest first. */
export class EntitySysMgr<Owner> {
  private readonly systems: Part[] = [];

  constructor(private readonly entity: Owner) {}

  /** Throws when the figure already has such a part. */
  addSystem<T extends Part>(cls: new (entity: Owner) => T): T {
    if (this.getSystem(cls)) throw new Error(`无法添加${cls}系统，系统已存在`);
    const system = new cls(this.entity);
    this.systems.push(system);
    return system;
  }

  getSystem<T extends Part>(cls: new (entity: Owner) => T): T | undefined {
    for (const system of this.systems) if (system instanceof cls) return system;
    return undefined;
  }

  updateSysCoolTimer(): void {
    for (const system of this.systems) system.resetCheckTimer();
  }

  update(): void {
    for (const system of this.systems) system._update();
  }

  /** Cancels all timers of the parts at the end of the match. */
  destroy(): void {
    for (const system of this.systems) timer.clearAll(system);
  }
}
