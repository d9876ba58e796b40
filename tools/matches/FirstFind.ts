import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';

/** Measures the time from a hunter's entrance until it has its first target. */
export class FirstFind {
  ms: number | null = null;
  private enteredAt: number | undefined;

  look(now: number, hunter: BaseRoleEntity | undefined): void {
    if (this.ms !== null || !hunter || hunter.isPause) return;
    this.enteredAt ??= now;
    if (hunter.hatredSystem?.target) this.ms = now - this.enteredAt;
  }
}
