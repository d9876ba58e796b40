import { timeOnce } from '../engine/time/waits.ts';
import { GameManager } from '../match/GameManager.ts';
import { NavMeshMgr } from '../world/nav/NavMeshMgr.ts';
import { DrawCount, type DrawCost } from './DrawCount.ts';

const SPOTS = 60;
const YAWS = [0, 90, 180, 270];
/** The camera has come after the figure. */
const SETTLED_MS = 120;

/** Goes through the castle from spot to spot, looks around at each, and tells what each view cost. */
export async function castleRound(): Promise<Record<string, DrawCost>> {
  const { roleEntity, mapMgr } = GameManager.instance;
  const costs: Record<string, DrawCost> = {};
  const count = new DrawCount();
  for (let i = 0; i < SPOTS; i++) {
    const place = NavMeshMgr.instance.patrol.getRandomNode('5_NavMesh', 0);
    roleEntity!.sp.transform.position = place;
    for (const yaw of YAWS) {
      mapMgr.cameraScript.setCameraPos(yaw, 10);
      await timeOnce(SETTLED_MS, castleRound);
      costs[`${place.toArray().map(Math.round).join(', ')} at ${yaw}°`] = count.take();
    }
  }
  return costs;
}
