import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';

/** How long a hunter looks, from its entrance on, until it goes after somebody. */
export class FirstFind {
  ms: number | null = null;
  private enteredAt: number | undefined;

  look(now: number, hunter: BaseRoleEntity | undefined): void {
    if (this.ms !== null || !hunter || hunter.isPause) return;
    this.enteredAt ??= now;
    if (hunter.hatredSystem?.target) this.ms = now - this.enteredAt;
  }
}
