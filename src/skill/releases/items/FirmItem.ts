import { ItemRelease } from './ItemRelease.ts';

const DOUBT_MS = 50;

/** Once it has been begun in earnest, nothing but a blow takes it out of his hand. */
export class FirmItem extends ItemRelease {
  protected override get canLeave(): boolean {
    return this.age < DOUBT_MS;
  }
}
