import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { Artifact } from './Artifact.ts';

/** Affects monsters as soon as its user raises it. Its flood is heard later, after the sound of the horn. */
export class Horn extends Artifact {
  protected override workMs({ effectDelayTime, performEffectDelayTime }: SkillRow): number {
    return effectDelayTime + performEffectDelayTime;
  }

  protected override soundEffect(row: SkillRow): void {
    this.after(super.workMs(row) - this.workMs(row), () => super.soundEffect(row));
  }
}
