import { MapId } from '../../../src/services/config/MapId.ts';
import type { HidePlace, PatrolRoute, Place, PointSets, Pose, SceneRow } from '../../../src/services/config/rows/maps.ts';
import type { Game, Tables } from '../Game.ts';
import type { Report } from '../Report.ts';

/** The least number of decoys, where AI hiders look for crystals in vain. */
const LEAST_EXPLORE_PLACES = 20;
/** The smallest side of the square in which four hiders start, more than 0.7 apart. */
const LEAST_BORN_SIDE = 1.5;

type Fault = ReturnType<Report['in']>;

export function mapRules({ tables }: Game, report: Report): void {
  const fault = report.in('cfg/scenesInfo.json');
  for (const [name, set] of Object.entries(tables['cfg/scenesInfo.json'])) poses(name, set, fault);
  for (const scene of Object.values(tables['cfg/scene.json'])) places(scene, tables, fault);
}

function places(scene: SceneRow, tables: Tables, fault: Fault): void {
  const sets: PointSets = tables['cfg/scenesInfo.json'];
  const global = tables['cfg/global.json'];
  const isTutorial = scene.id === MapId.Tutorial;

  if (sets[scene.aiRolePlace]!.radius < LEAST_BORN_SIDE) fault(scene.aiRolePlace, '', 'is too small for four');

  const crystals: Record<string, Place[]> = sets[scene.machinePointKey]!;
  const rooms = isTutorial ? [1] : [...global.roomIDList_firstFloor.value, ...global.roomIDList_secondFloor.value];
  for (const room of rooms) if (!crystals[room]?.length) fault(scene.machinePointKey, '', `has no place in room ${room}`);

  const explore = scene.additionalExplorePointKey;
  if (explore !== '' && sets[explore]!.length < LEAST_EXPLORE_PLACES) fault(explore, '', `needs ${LEAST_EXPLORE_PLACES} places`);

  const hiding: Record<string, HidePlace> = sets[scene.hidePointKey]!;
  const lesson = global.novice_hidePointName.value;
  if (Object.keys(hiding).length < 2) fault(scene.hidePointKey, '', 'needs at least two places');
  if (isTutorial && !hiding[lesson]) fault(scene.hidePointKey, '', `lacks ${lesson}, where the tutorial leads`);

  for (const name of new Set([...scene.patrolPointBossKey, ...scene.patrolPointSmallKey])) route(name, sets[name]!, fault);
}

function route(name: string, { BornPoint, PathPoint }: PatrolRoute, fault: Fault): void {
  if (BornPoint.length === 0) fault(name, 'BornPoint', 'is empty');
  if (PathPoint.length < 2) fault(name, 'PathPoint', 'needs at least two points');
  for (const [i, { nextPoint }] of PathPoint.entries()) {
    const next = nextPoint[0];
    if (next !== undefined && !PathPoint[next]) fault(name, `PathPoint[${i}]`, `leads to ${next}, which is no point`);
  }
}

/** Checks all positions and rotations in a record: three numbers, and a quaternion of length 1. */
function poses(name: string, part: unknown, fault: Fault): void {
  if (typeof part !== 'object' || part === null) return;
  const { position, rotation } = part as Partial<Pose>;
  const isPlace = position === undefined || (position.length === 3 && position.every(Number.isFinite));
  const isTurn = rotation === undefined || (rotation.length === 4 && Math.abs(Math.hypot(...rotation) - 1) < 0.01);
  if (!isPlace) fault(name, 'position', `${JSON.stringify(position)} is no place`);
  if (!isTurn) fault(name, 'rotation', `${JSON.stringify(rotation)} is no quaternion`);
  for (const each of Object.values(part)) poses(name, each, fault);
}
