import { clock } from '../../engine/time/clock.ts';
import { FRAME_MS } from '../../engine/time/frames.ts';
import type { BaseRoleEntity } from './BaseRoleEntity.ts';

declare module './BaseRoleEntity.ts' {
  interface RoleParts {
    /** Lets an AI hider heal itself. */
    buffSystem?: BaseSystem;
  }
}

/** One part of a figure: its health, its carried things, its senses. It's updated each frame while the figure isn't paused. */
export class BaseSystem {
  /** The number of frames between two checks. */
  interval = 0;
  lastCheckTimer = -1;
  isPause = false;

  constructor(readonly entity: BaseRoleEntity) {}

  /** Sets a field by its name, for callers that read the name from a table. */
  setData<T>(name: string, value: T): T {
    (this as unknown as Record<string, unknown>)[name] = value;
    return value;
  }

  getData<T = unknown>(name: string): T {
    return (this as unknown as Record<string, unknown>)[name] as T;
  }

  init(..._args: unknown[]): void {}

  pause(): void {
    this.isPause = true;
  }

  resume(): void {
    this.isPause = false;
  }

  resetCheckTimer(): void {
    this.lastCheckTimer = clock.currTimer;
  }

  /** True once every `interval` frames, and starts the next interval. */
  checkCoolTime(): boolean {
    if (this.isPause || clock.currTimer - this.lastCheckTimer < this.interval * FRAME_MS) return false;
    this.resetCheckTimer();
    return true;
  }

  _update(): void {}
}
