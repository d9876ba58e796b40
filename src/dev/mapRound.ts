import { Vector3 } from '../engine/math/Vector3.ts';
import { GameManager } from '../match/GameManager.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { NavMeshMgr } from '../world/nav/NavMeshMgr.ts';
import type { LookedAt, ViewCost } from './viewCosts.ts';

const TRIES = 3000;
/** This many bare pixels aren't a hole, but a rounding error between two walls. */
const FEW = 4;

/** Positions all over the map's floor, at least `metresApart` from each other, each with `views` directions. */
export function* allRound(metresApart: number, views: number): Iterable<LookedAt> {
  const floor = ConfigMgr.instance.getSceneNavMesh(GameManager.instance.mapMgr.curMap.mapId);
  const found: Vector3[] = [];
  for (let i = 0; i < TRIES; i++) {
    const place = NavMeshMgr.instance.patrol.getRandomNode(floor, 0);
    if (found.every(other => Vector3.distance(place, other) >= metresApart)) found.push(place);
  }
  for (const place of found) for (let yaw = 0; yaw < 360; yaw += 360 / views) yield [place.x, place.y, place.z, yaw];
}

/** The results as text. */
export function describeCosts(costs: Record<string, ViewCost>): string {
  const views = Object.entries(costs);
  const most = (of: (cost: ViewCost) => number) => views.reduce((a, b) => (of(b[1]) > of(a[1]) ? b : a));
  const [drawsAt, { draws }] = most(cost => cost.draws);
  const [trianglesAt, { triangles }] = most(cost => cost.triangles);
  const holes = views.filter(([, { bare }]) => bare > FEW).sort(([, a], [, b]) => b.bare - a.bare);
  return [
    `${views.length} views; at most ${draws} draw calls (${drawsAt}) and ${triangles} triangles (${trianglesAt})`,
    `The bare background shows in ${holes.length} of them${holes.length > 0 ? ':' : '.'}`,
    ...holes.map(([view, { bare }]) => `  ${bare} pixels from ${view}`),
  ].join('\n');
}
