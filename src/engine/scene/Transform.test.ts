import { describe, expect, it } from 'vitest';
import { Quaternion } from '../math/Quaternion.ts';
import { Vector3 } from '../math/Vector3.ts';
import { Node3D } from './Node3D.ts';

const v = (x: number, y: number, z: number) => new Vector3(x, y, z);
const near = (actual: Vector3, expected: readonly number[]) =>
  actual.toArray().forEach((part, i) => expect(part).toBeCloseTo(expected[i]!, 5));

/** Creates a child whose parent is moved, rotated by 90° and scaled by 2. */
function family() {
  const parent = new Node3D('parent');
  const child = parent.addChild(new Node3D('child'));
  parent.transform.localPosition = v(10, 0, 0);
  parent.transform.localRotationEuler = v(0, 90, 0);
  parent.transform.localScale = v(2, 2, 2);
  return { parent: parent.transform, child: child.transform };
}

describe('angles', () => {
  it.each([
    ['more than a full turn', [0, -540, 0]],
    ['all three', [-18, -540, 30]],
    ['straight down', [-90, 40, 0]],
  ])('read back as written: %s', (_case, angles) => {
    for (const { child } of [family(), { child: new Node3D().transform }]) {
      child.localRotationEuler = v(...(angles as [number, number, number]));
      near(child.localRotationEuler, angles);
      child.rotationEuler = v(...(angles as [number, number, number]));
      near(child.rotationEuler, angles);
    }
  });

  it.each([
    [30, 30],
    [200, -160],
    [-540, -180],
  ])('yaw %d reads %d after a quaternion was written', (written, read) => {
    const { transform } = new Node3D();
    transform.rotation = Quaternion.fromEuler(written, 0, 0, new Quaternion());
    expect(Math.abs(transform.rotationEuler.y)).toBeCloseTo(Math.abs(read), 5);
    expect(transform.rotationEuler.y).toBeGreaterThanOrEqual(-180.00001);
  });

  it('turn yaw first: a role at yaw 100 with its head down still looks along yaw 100', () => {
    const { transform } = new Node3D();
    transform.rotationEuler = v(30, 100, 0);
    const forward = transform.getForward(new Vector3());
    expect((Math.atan2(-forward.x, -forward.z) * 180) / Math.PI).toBeCloseTo(100, 4);
    expect(forward.y).toBeCloseTo(0.5, 5);
  });
});

describe('world and local', () => {
  it("a world position is kept, and converted to the parent's coordinates", () => {
    const { child } = family();
    child.position = v(10, 3, -4);
    near(child.position, [10, 3, -4]);
    near(child.localPosition, [2, 1.5, 0]);
  });

  it('changes of a component only count after it is assigned again', () => {
    const { parent, child } = family();
    const place = child.position;
    place.y += 5;
    near(child.position, [10, 0, 0]);
    place.set(10, 5, 0);
    child.position = place;
    parent.position = v(0, 0, 0);
    near(child.position, [0, 5, 0]);
  });

  it('forward is local −z, and lookAt points it to the target', () => {
    const { child } = family();
    near(child.getForward(new Vector3()), [-1, 0, 0]);
    child.lookAt(v(10, 0, 50), v(0, 1, 0));
    near(child.getForward(new Vector3()), [0, 0, 1]);
  });

  it('a rotation with cleared components does not distort the node', () => {
    const { child } = family();
    const turn = Quaternion.fromEuler(60, 40, 0, new Quaternion());
    turn.x = turn.z = 0;
    child.rotation = turn;
    near(child.scale, [2, 2, 2]);
    expect(child.getUp(new Vector3()).y).toBeCloseTo(1, 6);
  });

  it("moves along its own axes or the world's", () => {
    const { child } = family();
    child.localRotationEuler = v(0, 90, 0);
    child.translate(v(0, 0, 1));
    near(child.localPosition, [1, 0, 0]);
    child.position = v(0, 0, 0);
    child.translate(v(0, 0, 1), false);
    near(child.position, [0, 0, 1]);
  });
});
