import { Vector3 } from '../../engine/math/Vector3.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import { loader } from '../../engine/assets/Loader.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { GameManager } from '../../match/GameManager.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { MapId } from '../../services/config/MapId.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { bodyMesh } from '../../world/entity/bodyMesh.ts';
import { MaterialCache } from '../../world/materials/MaterialCache.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { enterMap } from '../enterMap.ts';
import { marks } from '../marks.ts';
import { stand, type Point } from '../stand.ts';

/** How long to wait for the start of the match, which turns the camera again. */
const SETTLED_MS = 1500;
const FRIEND = 100102;
const HUNTER = 200102;
const SERVANT = 300102;
const OTHERS = [100102, 100202, 100302, SERVANT, HUNTER];

/** Starts a match on a map without other figures and without the opening. */
export async function alone(mapId: number, at?: Point, toward: Point = [0, 0, 40]): Promise<GameManager> {
  Object.assign(GameConst, { skipStart: true, justme: true, debug_noBoss: true });
  const match = await enterMap(mapId);
  marks['passed'] = 'map';
  await timeOnce(SETTLED_MS, alone);
  if (at) stand(at, toward);
  return match;
}

export const castle = (at?: Point, toward?: Point) => alone(MapId.Castle, at, toward);

export function standAtCrystal(match: GameManager): void {
  const { position } = match.machines.find(machine => machine.ismachine)!.sp!.transform;
  const beside = NavMeshMgr.instance.patrol.getRandomNode(ConfigMgr.instance.getSceneNavMesh(match.mapId), 0, position.clone(), 3);
  stand(beside, position);
}

/** Adds a figure that only plays a clip. */
export async function visitor(skinId: number, at: Vector3, yaw: number, clip: string): Promise<Node3D> {
  const { mapMgr } = GameManager.instance;
  await loader.load(ConfigMgr.instance.getSkinRoleModelUrl(skinId));
  const sp = mapMgr.createRoleBySkinId(skinId);
  mapMgr.curMap.scene3d.addChild3D(sp);
  sp.transform.position = at;
  sp.transform.rotationEuler = new Vector3(0, yaw, 0);
  Utils3D.getComponet(sp, Animator)?.play(clip);
  return sp;
}

/** A hunter next to a hider, to compare them. */
async function boss(): Promise<void> {
  const match = await castle([0, 0, 8], [0, 0, 0]);
  match.roleEntity!.sp.transform.rotationEuler = new Vector3(0, 15, 0);
  await visitor(HUNTER, new Vector3(-1.2, 0, 7.4), 15, 'stand');
}

/** Adds as many figures as a match has, in an arc in front of the player. Moved with the player, they stay in view. */
export async function company(): Promise<Node3D> {
  const { scene3d } = GameManager.instance.mapMgr.curMap;
  const group = scene3d.addChild3D(new Node3D('company'));
  for (const [i, skinId] of OTHERS.entries()) {
    const figure = await visitor(skinId, new Vector3(), 0, 'stand');
    group.addChild(figure);
    figure.transform.localPosition = new Vector3((i - (OTHERS.length - 1) / 2) * 0.9, 0, -2.5);
  }
  return group;
}

async function crowd(): Promise<void> {
  await castle([0, 0, 6], [0, 0, 40]);
  const { transform } = await company();
  transform.position = new Vector3(0, 0, 6);
  transform.rotationEuler = new Vector3(0, 180, 0);
}

async function behindWall(): Promise<void> {
  await castle([-30, 0, 39.5], [-34, 0, 39.5]);
  const friend = await visitor(FRIEND, new Vector3(-36, 0, 38.8), 90, 'stand');
  bodyMesh(friend)!.sharedMaterial = MaterialCache[friend.name]!.XRayMat;
}

export const places = {
  'castle-hall': () => castle(),
  'castle-stairs': () => castle([-1.5, 0, 20], [0, 0, 30]),
  'castle-balcony': () => castle([0, 6.33, 39.4], [0, 6.33, 0]),
  'castle-grail': () => castle([2, 0, 9], [-1.5, 0, 20]),
  'castle-upper': () => castle([-17, 6.4, 20], [40, 6.4, 20]),
  'hide-point': () => castle([-33, 0, 4.4], [-33, 0, 3.6]),
  crystal: () => castle().then(standAtCrystal),
  gate: () => castle([0, 0, 5], [0, 0, 0]),
  boss,
  'behind-wall': behindWall,
  /** As many figures as a match can have in one view. */
  'castle-crowd': crowd,
};
