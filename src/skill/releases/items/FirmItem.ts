import { ItemRelease } from './ItemRelease.ts';

const DOUBT_MS = 50;

/** An item whose use the player can break off only in its first moments. After that, nothing but a blow interrupts it. */
export class FirmItem extends ItemRelease {
  protected override get canLeave(): boolean {
    return this.age < DOUBT_MS;
  }
}
