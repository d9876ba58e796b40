import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import type { MasteryRow } from '../services/config/rows/rewards.ts';

/** Where so many points of mastery lie. Beyond the last grade one keeps it. */
export function masteryGrade(points: number): MasteryRow | undefined {
  const grades = ConfigMgr.instance.list(ConfigTables.mastery);
  return grades.find(({ scoreSectionA, scoreSectionB }) => scoreSectionA <= points && points < scoreSectionB) ?? grades.at(-1);
}
