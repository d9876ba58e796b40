import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { ItemRelease } from './ItemRelease.ts';

/** Nobody stands about once he sees. */
export class TrueSightEye extends ItemRelease {
  protected override work(row: SkillRow): void {
    super.work(row);
    if (this.isMainRole()) this.after(0, this.finish);
  }
}
