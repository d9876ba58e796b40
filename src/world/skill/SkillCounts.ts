import type { SkillData } from './SkillData.ts';

/** How often a skill was used, and how many of these uses reached somebody. */
export interface SkillCount {
  uses: number;
  hits: number;
}

/** Counts what skills are good for. Only tools set `current`; a match that is played counts nothing. */
export class SkillCounts {
  static current: SkillCounts | null = null;

  readonly bySkill = new Map<number, SkillCount>();
  /** The last use of each skill by each figure, while it has reached nobody. */
  private readonly open = new Set<string>();

  use(skill: SkillData): void {
    this.of(skill).uses++;
    this.open.add(useOf(skill));
  }

  /** Also long after the use: a card lies there until somebody steps on it. Whom else it reaches doesn't count. */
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
