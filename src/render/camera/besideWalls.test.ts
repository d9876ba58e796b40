import { afterEach, expect, it } from 'vitest';
import { random } from '../../engine/core/random.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Vector4 } from '../../engine/math/Vector4.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { freshEngine, steps } from '../../engine/testing.ts';
import { DegToRad, RadToDeg } from '../../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { stepAlong } from '../../world/nav/freeStep.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { castle, forest } from '../../world/testing.ts';
import { RoleCameraScript } from './RoleCameraScript.ts';

const MAPS = { castle: { load: castle, floor: '5_NavMesh' }, forest: { load: forest, floor: '6_NavMesh' } };
const HEAD_HEIGHT = 1.35;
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
  script.setTarget(target, kind, { isAtOnce: true });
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
    stepAlong(walker, way.set(Math.sin(angle), 0, Math.cos(angle)), STEP);
    if (last.distanceTo(transform.position) < STEP * 0.95) besideWall--;
  }
}

/** Whether a wall cuts off a corner of the picture. */
function isCut({ owner: { transform }, fieldOfView, nearPlane }: Camera): boolean {
  const half = Math.tan(DegToRad(fieldOfView / 2)) * nearPlane;
  return [[-1, -1], [-1, 1], [1, -1], [1, 1]].some(([x, y]) => {
    const corner = new Vector3(x! * half * (stage.width / stage.height), y! * half, -nearPlane).applyQuaternion(transform.rotation).add(transform.position);
    return PhysicsMgr.instance.rayCastFromTo(transform.position, corner, CollisionGroup.AllWall, CollisionGroup.CameraWall1 | CollisionGroup.Obstacle).succeeded;
  });
}

it.each([
  ['hider', 'castle', 'role'],
  ['hider', 'forest', 'role'],
  ['hunter', 'castle', 'boss'],
  ['hunter', 'forest', 'boss'],
  ['fallen hider', 'castle', 'fall'],
  ['fallen hider', 'forest', 'fall'],
] as const)("beside walls the view of a %s in the %s turns as far as the player's finger, and never shows only the floor or the inside of a wall", async (_who, map, kind) => {
  const { script, lens } = await enter(map, kind);
  const forward = new Vector3();
  const wrong: string[] = [];
  for (let place = 0; place < 40; place++) {
    goToWall(MAPS[map].floor);
    script.setCameraPos(random.next() * 360, 10);
    for (let turned = 0; turned < 180; turned += 2) {
      script.setCameraRotaion(true, script.bodyRtY + 2);
      await steps(1);
      lens.owner.transform.getForward(forward);
      const isTurned = Math.cos(Math.atan2(forward.x, forward.z) + DegToRad(script.bodyRtY)) < -0.99999;
      const dip = -RadToDeg(Math.asin(forward.y));
      if (!isTurned || dip < 9.9 || dip > 22.1 || isCut(lens)) wrong.push(`${target.transform.position.toArray().map(n => n.toFixed(2))} yaw ${script.bodyRtY.toFixed()}`);
    }
  }
  expect(wrong).toEqual([]);
});

it.each(['castle', 'forest'] as const)('a hider who runs along walls in the %s sees himself, and the picture neither jumps nor trembles', async map => {
  const { script, lens } = await enter(map, 'role');
  const { transform } = lens.owner;
  const [from, last, move, lastMove] = [new Vector3(), new Vector3(), new Vector3(), new Vector3()];
  const frames = { all: 0, lost: 0, jumps: 0, trembles: 0 };
  for (let walk = 0; walk < 40; walk++) {
    goToWall(MAPS[map].floor);
    let angle = random.next() * 2 * Math.PI;
    script.setCameraPos(180 - RadToDeg(angle), 10);
    await steps(30);
    for (let i = 0; i < 240; i++) {
      if (i % 80 === 0) angle += random.next() * 3 - 1.5;
      from.copy(target.transform.position);
      last.copy(transform.position).sub(from);
      stepAlong(walker, way.set(Math.sin(angle), 0, Math.cos(angle)), STEP);
      way.subVectors(target.transform.position, from);
      // The player looks in the direction of the run.
      const off = Math.atan2(way.x, way.z) - Math.PI + DegToRad(script.bodyRtY);
      if (way.length() > STEP / 5) script.setCameraRotaion(false, script.bodyRtY - 2.5 * Math.sin(off));
      await steps(1);
      move.copy(transform.position).sub(target.transform.position).sub(last);
      const { x, y, w } = lens.worldToViewportPoint(target.transform.position.clone().setY(target.transform.position.y + HEAD_HEIGHT), new Vector4());
      frames.all++;
      if (w <= 0 || x < 0 || x > stage.width || y > stage.height) frames.lost++;
      if (move.length() > 0.4) frames.jumps++;
      if (move.dot(lastMove) < 0 && Math.min(move.length(), lastMove.length()) > 0.05) frames.trembles++;
      lastMove.copy(move);
    }
  }
  expect(frames.lost / frames.all).toBeLessThan(0.05);
  expect(frames.jumps / frames.all).toBeLessThan(0.0005);
  expect(frames.trembles / frames.all).toBeLessThan(0.002);
});

it('when a skill places the player beside a wall, the camera is there at once', async () => {
  const { lens } = await enter('castle', 'role');
  const { transform } = lens.owner;
  const first = new Vector3();
  let farthest = 0;
  for (let i = 0; i < 100; i++) {
    goToWall(MAPS.castle.floor);
    await steps(1);
    first.copy(transform.position);
    await steps(60);
    farthest = Math.max(farthest, first.distanceTo(transform.position));
  }
  expect(farthest).toBeLessThan(0.1);
});
