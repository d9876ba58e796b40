import { wayOut } from '../../world/nav/wayOut.ts';
import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { Animator } from '../../engine/scene/Animator.ts';
import { timer } from '../../engine/time/timer.ts';
import { FULL } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import type { GameManager } from '../GameManager.ts';

export const CRYSTALS = 4;
/** Within this squared distance of the gate a figure can escape. */
const EXIT_REACH = 2;
/** The clip in which the grail's water rises from the bottom to the rim. */
const RISING = 'grail_waterfx_ani';
const NEARLY_STILL = 1e-9;

/** Sounds and text for the shot of the full grail. */
export interface GrailShot {
  sound: string;
  tip: string;
  tipMs: number;
  loop: string;
  /** The `loop` starts only after the shot, and replaces the music. */
  replacesMusic?: true;
}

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

/** Lets the grail's water rise as the number of full crystals grows from `before` to `now`. The tutorial has one crystal, not four. */
export function raiseWater({ machines, mapMgr }: GameManager, before: number, now: number): void {
  const { water } = mapMgr.curMap;
  if (!water) return;
  const crystals = machines.filter(({ ismachine }) => ismachine).length || CRYSTALS;
  water.speed = 1;
  water.play(RISING, before / crystals);
  timer.once(((now - before) / crystals) * (water.getClipLength(RISING) ?? 0), water, stopWater);
}

function stopWater(this: Animator): void {
  this.speed = NEARLY_STILL;
}
