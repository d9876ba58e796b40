import { wayOut } from '../../world/nav/wayOut.ts';
import type { Vector3 } from '../../engine/math/Vector3.ts';
import { FRAME_MS } from '../../engine/time/frames.ts';
import { timer } from '../../engine/time/timer.ts';
import { FULL } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import type { MapScene } from '../../render/maps/MapScene.ts';

export const CRYSTALS = 4;
/** Within this squared distance of the gate a figure can escape. */
const EXIT_REACH = 2;
/** The grail's water stops after this many frames, divided by the number of full crystals. */
const WATER_FRAMES = 4000;
const NEARLY_STILL = 1e-9;

export function isAtWayOut(match: MatchState, place: Vector3): boolean {
  return place.distanceToSquared(wayOut(match.mapId)) <= EXIT_REACH;
}

export function isAtGrail({ portal, mapMgr }: MatchState, place: Vector3): boolean {
  const stand = mapMgr.curMap.portal?.transform.position;
  return stand !== undefined && portal !== null && place.distanceToSquared(stand) <= portal.radiusSqua;
}

export function grailFill({ machines }: MatchState): 'empty' | 'partly' | 'full' {
  const crystals = machines.slice(0, CRYSTALS);
  if (crystals.every(crystal => crystal.waterPro === 0)) return 'empty';
  return crystals.every(crystal => crystal.waterPro >= FULL) ? 'full' : 'partly';
}

export function countFullCrystals({ machineMStates }: MatchState): number {
  let count = 0;
  for (let i = 0; i < CRYSTALS; i++) if (machineMStates[i]?.entity.state === MachineTriggerState.triggered) count++;
  return count;
}

/** Whether all crystals are full. Decoys always count as full. */
export const areAllFull = ({ machineMStates }: MatchState): boolean => machineMStates.every(({ entity }) => entity.state === MachineTriggerState.triggered);

/** Lets the grail's water rise by one crystal. */
export function raiseWater(owner: object, { water }: MapScene, fullCrystals: number): void {
  if (!water) return;
  water.speed = 1;
  water.play('grail_waterfx_ani', 0, 1);
  timer.once((WATER_FRAMES * FRAME_MS) / Math.max(1, fullCrystals), owner, () => (water.speed = NEARLY_STILL));
}
