import type { SkillData } from './SkillData.ts';

/** How often a skill was used, and how many of these uses reached somebody. */
export interface SkillCount {
  uses: number;
  hits: number;
}

/** Counts how often skills succeed. Only tools set `current`; in normal play nothing is counted. */
export class SkillCounts {
  static current: SkillCounts | null = null;

  readonly bySkill = new Map<number, SkillCount>();
  /** Uses that haven't hit anybody yet: at most one for each figure and skill. */
  private readonly open = new Set<string>();

  use(skill: SkillData): void {
    this.of(skill).uses++;
    this.open.add(useOf(skill));
  }

  /** Counts a use as successful when it first hits somebody. That may be long after the use, as with a card on the floor. */
  reach(skill: SkillData): void {
    if (this.open.delete(useOf(skill))) this.of(skill).hits++;
  }

  private of({ skillCfg }: SkillData): SkillCount {
    let count = this.bySkill.get(skillCfg.id);
    if (!count) this.bySkill.set(skillCfg.id, (count = { uses: 0, hits: 0 }));
    return count;
  }
}

const useOf = ({ originEntity, skillCfg }: SkillData) => `${originEntity?.id} ${skillCfg.id}`;
