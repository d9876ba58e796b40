import { afterEach, expect, it } from 'vitest';
import { random } from '../../engine/core/random.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Vector4 } from '../../engine/math/Vector4.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { freshEngine, steps } from '../../engine/testing.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { stepAlong } from '../../world/nav/freeStep.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { castle, forest } from '../../world/testing.ts';
import { RoleCameraScript } from './RoleCameraScript.ts';

const MAPS = { castle: { load: castle, floor: '5_NavMesh' }, forest: { load: forest, floor: '6_NavMesh' } };
/** Points that must be visible: their height above the feet, and their distance to each side. */
const SHOULDERS = {
  role: [[1.25, 0.12], [1, 0.17]],
  boss: [[1.95, 0.13], [1.65, 0.25]],
  fall: [[0.3, 0.2], [0.3, 0.4]],
} as const;
const STEP = 0.07;

const target = new Node3D();
const walker = { sp: target } as BaseRoleEntity;
const way = new Vector3();

afterEach(() => target.removeSelf());

async function enter(map: keyof typeof MAPS, kind: string): Promise<{ script: RoleCameraScript; lens: Camera }> {
  freshEngine(5);
  stage.setDisplay(1334, 750);
  const scene = await MAPS[map].load();
  stage.addChild(scene);
  PhysicsMgr.instance.setPhysicsSimulation(scene);
  const rig = new Node3D();
  const lens = rig.addChild(new Node3D()).addComponent(Camera);
  const script = rig.addComponent(RoleCameraScript);
  scene.addChild3D(rig);
  scene.addChild3D(target);
  script.setTarget(target, kind, true, false);
  return { script, lens };
}

/** Walks from anywhere to a wall, and a little way along it. */
function goToWall(floor: string): void {
  const { transform } = target;
  const last = new Vector3();
  const angle = random.next() * 2 * Math.PI;
  transform.position = NavMeshMgr.instance.patrol.getRandomNode(floor, 0);
  for (let i = 0, besideWall = random.next() * 25; i < 400 && besideWall > 0; i++) {
    last.copy(transform.position);
    stepAlong(walker, way.set(Math.sin(angle), 0, Math.cos(angle)) as Vector3, STEP);
    if (last.distanceTo(transform.position) < STEP * 0.95) besideWall--;
  }
}

it.each([
  ['hider', 'castle', 'role'],
  ['hider', 'forest', 'role'],
  ['hunter', 'castle', 'boss'],
  ['hunter', 'forest', 'boss'],
  ['fallen hider', 'castle', 'fall'],
  ['fallen hider', 'forest', 'fall'],
] as const)('a %s next to a wall in the %s sees his own head and shoulders, wherever he looks', async (_who, map, kind) => {
  const { script, lens } = await enter(map, kind);
  const { AllWall, CameraWall1, Obstacle } = CollisionGroup;
  const views = 400;
  const lost: string[] = [];
  for (let i = 0; i < views; i++) {
    goToWall(MAPS[map].floor);
    script.setCameraPos(random.next() * 360, 10);
    await steps(1);
    const feet = target.transform.position.clone();
    const eye = lens.owner.transform.position.clone();
    const aside = new Vector3(eye.z - feet.z, 0, feet.x - eye.x).normalize();
    const isSeen = SHOULDERS[kind].every(([height, width]) => {
      const middle = new Vector3(feet.x, feet.y + height, feet.z);
      const isInPicture = [-width, width].every(offset => {
        const { x, y, w } = lens.worldToViewportPoint(middle.clone().addScaledVector(aside, offset) as Vector3, new Vector4());
        return w > 0 && x > 0 && x < stage.width && y > 0 && y < stage.height;
      });
      return isInPicture && !PhysicsMgr.instance.rayCastFromTo(eye, middle, AllWall, CameraWall1 | Obstacle).succeeded;
    });
    if (!isSeen) lost.push(`${feet.toArray().map(n => n.toFixed(2))} yaw ${script.bodyRtY.toFixed()}`);
  }
  expect(lost.length / views, lost.join('\n')).toBeLessThan(0.01);
});

it.each(['castle', 'forest'] as const)('the picture does not jump when a hider walks along walls in the %s', async map => {
  const { script, lens } = await enter(map, 'role');
  const { transform } = lens.owner;
  const [last, here] = [new Vector3(), new Vector3()];
  const frames = { all: 0, jumps: 0, turns: 0 };
  for (let walk = 0; walk < 40; walk++) {
    goToWall(MAPS[map].floor);
    script.setCameraPos(random.next() * 360, 10);
    let angle = random.next() * 2 * Math.PI;
    await steps(30);
    for (let i = 0; i < 240; i++) {
      if (i % 80 === 0) angle += random.next() * 3 - 1.5;
      last.copy(transform.position).sub(target.transform.position);
      const before = transform.rotation.clone();
      stepAlong(walker, way.set(Math.sin(angle), 0, Math.cos(angle)) as Vector3, STEP);
      await steps(1);
      here.copy(transform.position).sub(target.transform.position);
      frames.all++;
      if (here.distanceTo(last) > 0.3) frames.jumps++;
      if (before.angleTo(transform.rotation) > 0.08) frames.turns++;
    }
  }
  expect(frames.jumps / frames.all).toBeLessThan(0.001);
  expect(frames.turns).toBe(0);
});
