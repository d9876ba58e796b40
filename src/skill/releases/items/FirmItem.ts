import { ItemRelease } from './ItemRelease.ts';

const DOUBT_MS = 50;

/** An item whose use the player can only interrupt at the very beginning. After that, only a blow interrupts it. */
export class FirmItem extends ItemRelease {
  /** Players must stand still before they use it, because walking interrupts it at the beginning. */
  static readonly needsStanding = true;

  protected override get canLeave(): boolean {
    return this.age < DOUBT_MS;
  }
}
