import { beforeAll, expect, it } from 'vitest';
import { random } from '../../engine/core/random.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Vector4 } from '../../engine/math/Vector4.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import type { Scene3D } from '../../engine/scene/Scene3D.ts';
import { stage } from '../../engine/stage/stage.ts';
import { freshEngine, steps } from '../../engine/testing.ts';
import { RadToDeg } from '../../shell/numbers/values.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { castle } from '../../world/testing.ts';
import { RoleCameraScript } from './RoleCameraScript.ts';

let scene: Scene3D;
let script: RoleCameraScript;
let lens: Camera;
const target = new Node3D();

beforeAll(async () => {
  freshEngine();
  scene = await castle();
  stage.addChild(scene);
  PhysicsMgr.instance.setPhysicsSimulation(scene);
  const rig = new Node3D();
  lens = rig.addChild(new Node3D()).addComponent(Camera);
  script = rig.addComponent(RoleCameraScript);
  scene.addChild3D(rig);
  scene.addChild3D(target);
});

it.each([
  ['the design', 1334, 750, 2.9],
  ['a full screen', 1920, 1080, 2.9],
  ['a long phone', 2400, 1080, 2.9],
  ['a tablet', 1024, 768, 4.4],
])('on %s of %i × %i the hider is %f m away', (_name, width, height, metres) => {
  stage.setDisplay(width, height);
  script.setTarget(target, 'role', { isAtOnce: true });
  expect(script.radius).toBeCloseTo(metres, 1);
});

it.each([
  ['hider', 'role'],
  ['hunter', 'boss'],
])('no wall is between the %s and the camera or cuts into its view, and it never looks only at the floor', async (_who, kind) => {
  stage.setDisplay(1334, 750);
  script.setTarget(target, kind, { isAtOnce: true });
  random.seed(5);
  const { AllWall, CameraWall1, Obstacle } = CollisionGroup;
  const half = Math.tan((lens.fieldOfView * Math.PI) / 360) * lens.nearPlane;
  const corners = [[0, 0], [-1, -1], [-1, 1], [1, -1], [1, 1]].map(([x, y]) => new Vector3(x! * half * (16 / 9), y! * half, -lens.nearPlane));
  const cut: string[] = [];
  for (let i = 0; i < 400; i++) {
    target.transform.position = NavMeshMgr.instance.patrol.getRandomNode('5_NavMesh', 0);
    script.setCameraPos(random.next() * 360, random.next() * 50 - 20);
    await steps(1);
    const eye = target.transform.position.clone().setY(target.transform.position.y + 1.5);
    const { transform } = lens.owner;
    const isCut = corners.some(corner => {
      const point = corner.clone().applyQuaternion(transform.rotation).add(transform.position);
      return PhysicsMgr.instance.rayCastFromTo(eye, point, AllWall, CameraWall1 | Obstacle).succeeded;
    });
    const dip = RadToDeg(Math.asin(-transform.getForward(new Vector3()).y));
    if (isCut || dip > 30.1) cut.push(`${target.transform.position.toArray().map(n => n.toFixed(2))} yaw ${script.bodyRtY.toFixed()} pitch ${script.cameraRtX.toFixed()} looks down ${dip.toFixed()}`);
  }
  expect(cut).toEqual([]);
});

it.each([
  [-8.57, 0, 37.38, 237.9],
  [5.93, 0, -0.84, 167.2],
  [-20.02, 6.33, 30.89, 174.5],
])("with the player's back to a wall at %f, %f, %f, the room and the player are visible", async (x, y, z, yaw) => {
  stage.setDisplay(1334, 750);
  script.setTarget(target, 'role', { isAtOnce: true });
  target.transform.position = new Vector3(x, y, z);
  script.setCameraPos(yaw, 10);
  await steps(40);
  const { transform } = lens.owner;
  expect(RadToDeg(Math.asin(-transform.getForward(new Vector3()).y))).toBeLessThan(22);
  expect(shareOfHat()).toBeGreaterThan(0.04);
});

it.each([
  ['running through the corridor', -18.5, 13.9, 180],
  ['in front of a bust', -20.1, 13.9, 180],
  ['beside a bust', 25.3, 6.43, 120],
  ['in a door frame', -29.8, 13.9, 180],
  ['just out of the wardrobe', -38, 3.6, 180],
  ['between barrels and armoury', 14, 4, 300],
])("%s the room is visible, and the player's head does not cover it", async (_when, x, z, yaw) => {
  stage.setDisplay(1334, 750);
  script.setTarget(target, 'role', { isAtOnce: true });
  target.transform.position = new Vector3(x, 0, z);
  for (const pitch of [-20, 10, 30]) {
    script.setCameraPos(yaw, pitch);
    await steps(40);
    expect(shareOfHat()).toBeLessThan(0.25);
  }
});

/** The share of the picture that a hat with a wide brim covers. */
function shareOfHat(): number {
  const { position, rotation } = lens.owner.transform;
  const half = Math.tan((lens.fieldOfView * Math.PI) / 360);
  const above = position.clone().sub(target.transform.position);
  const isHat = (x: number, y: number) => {
    const way = new Vector3(x * half * (stage.width / stage.height), y * half, -1).applyQuaternion(rotation);
    const far = (1.45 - above.y) / way.y;
    return far > 0 && Math.hypot(above.x + way.x * far, above.z + way.z * far) < 0.38;
  };
  const grid = Array.from({ length: 20 }, (_, i) => (i + 0.5) / 10 - 1);
  return grid.flatMap(x => grid.filter(y => isHat(x, y))).length / grid.length ** 2;
}

it("with a hunter's back to a wall, the camera looks over the tallest hat", async () => {
  stage.setDisplay(1334, 750);
  script.setTarget(target, 'boss', { isAtOnce: true });
  target.transform.position = new Vector3(-45.43, 0, 17.11);
  script.setCameraPos(90, 10);
  await steps(40);
  const { position } = lens.owner.transform;
  expect(position.distanceTo(new Vector3(-45.43, position.y, 17.11))).toBeLessThan(0.3);
  expect(position.y).toBeGreaterThan(2.7);
});

it('close to walls the face of a hider is in the picture, and not only the top of the head', async () => {
  stage.setDisplay(1334, 750);
  script.setTarget(target, 'role', { isAtOnce: true });
  random.seed(5);
  const views = 300;
  let lost = 0;
  for (let i = 0; i < views; i++) {
    target.transform.position = NavMeshMgr.instance.patrol.getRandomNode('5_NavMesh', 0);
    script.setCameraPos(random.next() * 360, 10);
    await steps(1);
    const face = target.transform.position.clone().setY(target.transform.position.y + 1.28);
    const { y, w } = lens.worldToViewportPoint(face, new Vector4());
    if (w <= 0 || y > stage.height) lost++;
  }
  expect(lost / views).toBeLessThan(0.02);
});

it('on the landing of the grand stairs the camera stays in front of the wall', async () => {
  stage.setDisplay(1334, 750);
  script.setTarget(target, 'role', { isAtOnce: true });
  let nearest = 0;
  for (let x = 1.8; x < 2.8; x += 0.1) {
    for (let yaw = 260; yaw <= 320; yaw += 5) {
      target.transform.position = new Vector3(x, 4.07, 36.3);
      script.setCameraPos(yaw, 10);
      await steps(1);
      nearest = Math.max(nearest, lens.owner.transform.position.z);
    }
  }
  expect(nearest).toBeLessThan(36.65);
});

it('a hider who falls with his back to the wall, beside a crystal, sees part of himself', async () => {
  stage.setDisplay(844, 390);
  script.setTarget(target, 'fall', { isAtOnce: true });
  target.transform.position = new Vector3(3.5, 0, 47.6);
  for (const yaw of [0, 45, 315]) {
    script.setCameraPos(yaw, 20);
    await steps(1);
    expect(isInPicture(0.3, 0.5)).toBe(true);
  }
});

it('the view does not tilt when a hider runs past the busts in the corridor', async () => {
  stage.setDisplay(844, 390);
  script.setTarget(target, 'role', { isAtOnce: true });
  target.transform.position = new Vector3(-17.5, 0, 13.85);
  script.setCameraPos(180, 10);
  await steps(40);
  const dips: number[] = [];
  for (let x = -17.5; x > -28; x -= 0.07) {
    target.transform.position = new Vector3(x, 0, 13.85);
    await steps(1);
    dips.push(RadToDeg(Math.asin(-lens.owner.transform.getForward(new Vector3()).y)));
  }
  expect(Math.max(...dips) - Math.min(...dips)).toBeLessThan(1);
});

/** Whether part of a ring around the target is in the picture. */
function isInPicture(height: number, radius: number): boolean {
  return Array.from({ length: 12 }, (_, i) => (i * Math.PI) / 6).some(angle => {
    const point = new Vector3(radius * Math.cos(angle), height, radius * Math.sin(angle)).add(target.transform.position);
    const { x, y, w } = lens.worldToViewportPoint(point, new Vector4());
    return w > 0 && x > 0 && x < stage.width && y > 0 && y < stage.height;
  });
}

it('the camera moves smoothly when pillars come between it and the player', async () => {
  stage.setDisplay(1334, 750);
  script.setTarget(target, 'role', { isAtOnce: true });
  const distances: number[] = [];
  // From the gate to the corridor, and back.
  const way = Array.from({ length: 167 }, (_, i) => new Vector3(-6 - i * 0.06, 0, 9.2 + i * 0.0228));
  for (const place of [...way, ...way.reverse()]) {
    target.transform.position = place;
    await steps(1);
    distances.push(lens.owner.transform.localPosition.z);
  }
  expect(Math.min(...distances)).toBeLessThan(2);
  const changes = distances.slice(1).map((metres, i) => metres - distances[i]!);
  expect(Math.max(...changes)).toBeLessThan(0.1);
  expect(Math.min(...changes)).toBeGreaterThan(-0.8);
});

it.each([
  ['part of a fallen hider', 'fall', 0.3, 0.5],
  ["the top of a hunter's head", 'boss', 2.3, 0],
])('%s is always in the picture', async (_who, kind, height, radius) => {
  stage.setDisplay(1334, 750);
  script.setTarget(target, kind, { isAtOnce: true });
  random.seed(5);
  const lost: string[] = [];
  for (let i = 0; i < 400; i++) {
    target.transform.position = NavMeshMgr.instance.patrol.getRandomNode('5_NavMesh', 0);
    script.setCameraPos(random.next() * 360, 10);
    await steps(1);
    if (!isInPicture(height, radius)) lost.push(`${target.transform.position.toArray().map(n => n.toFixed(2))} yaw ${script.bodyRtY.toFixed()}`);
  }
  expect(lost).toEqual([]);
});

it('after several full turns by the player, the view still turns the shorter way to a hunter', async () => {
  stage.setDisplay(1334, 750);
  script.setTarget(target, 'role', { isAtOnce: true });
  target.transform.position = new Vector3(0, 0, 8);
  script.setCameraPos(180 + 3 * 360, 10);
  await steps(1);
  script.setCameraRotaion(false, 90);
  const { transform } = lens.owner;
  let turned = 0;
  for (let i = 0; i < 40; i++) {
    const before = transform.rotation.clone();
    await steps(1);
    turned += RadToDeg(before.angleTo(transform.rotation));
  }
  expect(turned).toBeCloseTo(90, 0);
});

it('a short flight of the camera also completes its turn, so that the next picture does not jump', async () => {
  const { transform } = lens.owner;
  script.setCameraPos(0, 10);
  await steps(1);
  const goal = transform.rotation.clone();
  script.markCamPos();
  script.setCameraPos(170, 10);
  await steps(1);
  const flight = script.toMarkPos(350);
  await steps(30);
  await flight;
  expect(RadToDeg(goal.angleTo(transform.rotation))).toBeLessThan(1);
  script.clearFixedAni();
});
