import { timer } from '../../engine/time/timer.ts';

/** Something that is updated in each frame for the match as a whole. */
export interface Updatable {
  update(): void;
}

/** Updates everything that concerns the match as a whole, after the figures. */
export class GameSystemMgr {
  static readonly instance = new GameSystemMgr();

  private readonly systems: Updatable[] = [];

  addSystem<T extends Updatable>(system: T): T {
    this.systems.push(system);
    return system;
  }

  clearAllSystem(): void {
    this.systems.length = 0;
  }

  startUpdate(): void {
    timer.frameLoop(1, this, this.update);
  }

  stopUpdate(clear = false): void {
    timer.clear(this, this.update);
    if (clear) this.clearAllSystem();
  }

  private update(): void {
    const count = this.systems.length;
    for (let i = 0; i < count; i++) this.systems[i]?.update();
  }
}
