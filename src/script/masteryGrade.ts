import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import type { MasteryRow } from '../services/config/rows/rewards.ts';

/** The grade for this many points of mastery. Above the last grade it stays the last one. */
export function masteryGrade(points: number): MasteryRow | undefined {
  const grades = ConfigMgr.instance.list(ConfigTables.mastery);
  return grades.find(({ scoreSectionA, scoreSectionB }) => scoreSectionA <= points && points < scoreSectionB) ?? grades.at(-1);
}
