import { timer } from '../../engine/time/timer.ts';
import type { BaseRoleEntity } from './BaseRoleEntity.ts';

/** Makes the figures of a match, numbers them and updates them each frame in the order in which they were made. */
export class EntityMgr {
  static readonly instance = new EntityMgr();

  readonly entities: BaseRoleEntity[] = [];
  private nextId = 0;

  createEntity<T extends BaseRoleEntity>(entityClass: new (id: number) => T): T {
    const entity = new entityClass(this.nextId++);
    this.entities.push(entity);
    return entity;
  }

  /** Only clears the list. The match ends the figures itself. */
  removeAllEntity(): void {
    this.entities.length = 0;
    this.nextId = 0;
  }

  startUpdate(): void {
    for (const entity of this.entities) entity.sysMgr.updateSysCoolTimer();
    timer.frameLoop(1, this, this.update);
  }

  stopUpdate(): void {
    timer.clear(this, this.update);
  }

  private update(): void {
    // Figures that are made during this loop are updated from the next frame on.
    const count = this.entities.length;
    for (let i = 0; i < count; i++) this.entities[i]?.update();
  }
}
