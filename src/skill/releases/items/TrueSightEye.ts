import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { ItemRelease } from './ItemRelease.ts';

/** Ends for the player as soon as it has worked, so that nobody stands still under it. */
export class TrueSightEye extends ItemRelease {
  protected override work(row: SkillRow): void {
    super.work(row);
    if (this.isMainRole()) this.after(0, this.finish);
  }
}
