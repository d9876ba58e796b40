import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { ItemRelease } from './ItemRelease.ts';

/** Lets the player walk again as soon as it has taken effect. */
export class TrueSightEye extends ItemRelease {
  protected override work(row: SkillRow): void {
    super.work(row);
    if (this.isMainRole()) this.after(0, this.finish);
  }
}
