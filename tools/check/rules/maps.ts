import type { HidePlace, PatrolRoute, Place, PointSets, Pose } from '../../../src/services/config/rows/maps.ts';
import type { Game } from '../Game.ts';
import type { Report } from '../Report.ts';

const TUTORIAL = 100;
/** Places where AI hiders look in vain; the deduction skill marks so many. */
const LEAST_EXPLORE_PLACES = 20;
/** Four hiders are set down more than 0.7 apart in a square. */
const LEAST_BORN_SIDE = 1.5;

export function mapRules({ tables }: Game, report: Report): void {
  const sets = tables['cfg/scenesInfo.json'] as PointSets & Record<string, unknown>;
  for (const [name, set] of Object.entries(sets)) poses(name, set, report);

  const global = tables['cfg/global.json'];
  const rooms = [...global.roomIDList_firstFloor.value, ...global.roomIDList_secondFloor.value];

  for (const scene of Object.values(tables['cfg/scene.json'])) {
    const fault = (name: string, text: string) => report.fault('cfg/scenesInfo.json', name, '', text);
    const isTutorial = scene.id === TUTORIAL;

    if (sets[scene.aiRolePlace].radius < LEAST_BORN_SIDE) fault(scene.aiRolePlace, 'is too small for four');
    const crystals: Record<string, Place[]> = sets[scene.machinePointKey];
    for (const room of isTutorial ? [1] : rooms) if (!crystals[room]?.length) fault(scene.machinePointKey, `has no place in room ${room}`);
    if (scene.additionalExplorePointKey !== '' && sets[scene.additionalExplorePointKey].length < LEAST_EXPLORE_PLACES) fault(scene.additionalExplorePointKey, `needs ${LEAST_EXPLORE_PLACES} places`);

    const hiding: Record<string, HidePlace> = sets[scene.hidePointKey];
    const needed = global.novice_hidePointName.value;
    if (Object.keys(hiding).length < 2) fault(scene.hidePointKey, 'needs at least two places');
    if (isTutorial && !hiding[needed]) fault(scene.hidePointKey, `lacks ${needed}, where the tutorial leads`);

    for (const name of [...scene.patrolPointBossKey, ...scene.patrolPointSmallKey]) route(name, sets[name], report);
  }
}

function route(name: string, { BornPoint, PathPoint }: PatrolRoute, report: Report): void {
  if (BornPoint.length === 0) report.fault('cfg/scenesInfo.json', name, 'BornPoint', 'is empty');
  if (PathPoint.length < 2) report.fault('cfg/scenesInfo.json', name, 'PathPoint', 'needs at least two points');
  PathPoint.forEach(({ nextPoint }, i) => {
    if (nextPoint[0] !== undefined && !PathPoint[nextPoint[0]]) report.fault('cfg/scenesInfo.json', name, `PathPoint[${i}]`, `leads to ${nextPoint[0]}, which is no point`);
  });
}

/** Wherever a position stands, it has three numbers, and a rotation four of length 1. */
function poses(name: string, part: unknown, report: Report): void {
  if (typeof part !== 'object' || part === null) return;
  const { position, rotation } = part as Partial<Pose>;
  if (position && (position.length !== 3 || !position.every(Number.isFinite))) report.fault('cfg/scenesInfo.json', name, 'position', `${JSON.stringify(position)} is no place`);
  if (rotation && (rotation.length !== 4 || Math.abs(Math.hypot(...rotation) - 1) > 0.01)) report.fault('cfg/scenesInfo.json', name, 'rotation', `${JSON.stringify(rotation)} is no quaternion`);
  for (const each of Object.values(part)) poses(name, each, report);
}
