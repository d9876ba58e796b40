import { BufferAttribute, BufferGeometry, Object3D } from 'three';
import { describe, expect, it } from 'vitest';
import { Vector3 } from '../math/Vector3.ts';
import { MeshData } from '../scene/MeshData.ts';
import { MeshRenderer } from '../scene/MeshRenderer.ts';
import { Node3D } from '../scene/Node3D.ts';
import type { SceneHost } from '../scene/SceneHost.ts';
import { Collider } from './Collider.ts';
import { CollisionFilter } from './CollisionFilter.ts';
import { CollisionMesh } from './CollisionMesh.ts';
import { HitResult } from './HitResult.ts';
import { physics } from './physics.ts';
import { Ray } from './Ray.ts';

const FLOOR = CollisionFilter.CUSTOM_FILTER(1);
const WALL = CollisionFilter.CUSTOM_FILTER(4);
const WALL_RAYS = CollisionFilter.CUSTOM_FILTER(8);

const v = (x: number, y: number, z: number) => new Vector3(x, y, z);

function scene(): SceneHost {
  const host: SceneHost = { root: new Node3D('root'), drawn: new Object3D() };
  host.root.becomeRoot(host);
  return host;
}

/** Adds a sheet of 2 × 2 m that faces +z. */
function sheet(group: number, canCollideWith: number): Node3D {
  const geometry = new BufferGeometry();
  geometry.setAttribute('position', new BufferAttribute(new Float32Array([-1, -1, 0, 1, -1, 0, 1, 1, 0, -1, 1, 0]), 3));
  geometry.setIndex([0, 1, 2, 0, 2, 3]);
  const node = new Node3D('sheet');
  node.addComponent(MeshRenderer).mesh = new MeshData(geometry);
  const collider = node.addComponent(Collider);
  collider.mesh = CollisionMesh.of(node);
  collider.collisionGroup = group;
  collider.canCollideWith = canCollideWith;
  return node;
}

const out = new HitResult();
const cast = (host: SceneHost, from: Vector3, way: Vector3, length?: number, group?: number, mask?: number) =>
  physics.rayCast(host, new Ray(from, way), out, length, group, mask);

describe('a ray only hits a collider if both groups match', () => {
  it.each([
    ['wall ray, wall mask', WALL_RAYS, WALL, true],
    ['wall ray, joined mask', WALL_RAYS, WALL | FLOOR, true],
    ['wall ray that looks for floors', WALL_RAYS, FLOOR, false],
    ['floor ray that looks for walls', FLOOR, WALL, false],
    ['a ray without any group', undefined, undefined, true],
  ])('%s', (_case, group, mask, hits) => {
    const host = scene();
    host.root.addChild(sheet(WALL, WALL_RAYS));
    expect(cast(host, v(0, 0, 5), v(0, 0, -1), 10, group, mask)).toBe(hits);
    expect(out.succeeded).toBe(hits);
  });
});

describe('a hit', () => {
  it('reports point, normal and collider, with the length in metres', () => {
    const host = scene();
    const floor = host.root.addChild(sheet(FLOOR, FLOOR));
    floor.transform.localRotationEuler = v(-90, 0, 0);
    floor.transform.localScale = v(5, 5, 5);
    floor.transform.localPosition = v(0, 1, 0);
    expect(cast(host, v(3, 5.4, 3), v(0, -10, 0), 4.5, FLOOR, FLOOR)).toBe(true);
    expect(out.point.distanceTo(v(3, 1, 3))).toBeLessThan(1e-6);
    expect(out.normal.distanceTo(v(0, 1, 0))).toBeLessThan(1e-6);
    expect(out.collider!.owner).toBe(floor);
    expect(cast(host, v(3, 5.6, 3), v(0, -10, 0), 4.5, FLOOR, FLOOR)).toBe(false);
  });

  it('is the nearest one, also on back faces', () => {
    const host = scene();
    for (const z of [-3, -1, -2]) host.root.addChild(sheet(WALL, WALL_RAYS)).transform.localPosition = v(0, 0, z);
    cast(host, v(0.3, 0.2, 5), v(0, 0, -1));
    expect(out.point.z).toBeCloseTo(-1);
    expect(out.normal.z).toBeCloseTo(1);
    cast(host, v(0.3, 0.2, -5), v(0, 0, 1));
    expect(out.point.z).toBeCloseTo(-3);
    expect(out.normal.z).toBeCloseTo(-1);
  });

  it.each([
    ['starts slightly inside a surface and leaves it', v(0, 0, -0.3), v(0, 0, 1), false],
    ['starts in front of a surface', v(0, 0, 0.3), v(0, 0, -1), true],
    ['comes from behind a thin wall, from farther away', v(0, 0, -0.7), v(0, 0, 1), true],
    ['has no direction', v(0, 0, 0.3), v(0, 0, 0), false],
  ])('a ray that %s: %s', (_case, from, way, hits) => {
    const host = scene();
    host.root.addChild(sheet(WALL, WALL_RAYS));
    expect(cast(host, from, way, 5)).toBe(hits);
  });

  it('follows changes of nodes at once, and ends with the segment', () => {
    const host = scene();
    const wall = sheet(WALL, WALL_RAYS);
    const isBlocked = () => physics.rayCastFromTo(host, v(0, 0, 5), v(0, 0, -5), out, WALL_RAYS, WALL);
    expect(isBlocked()).toBe(false);
    host.root.addChild(wall);
    expect(isBlocked()).toBe(true);
    wall.transform.position = v(0, 0, -6);
    expect(isBlocked()).toBe(false);
    wall.transform.position = v(0, 0, 0);
    expect(isBlocked()).toBe(true);
    wall.active = false;
    expect(isBlocked()).toBe(false);
    host.root.addChild(Node3D.instantiate(wall)).active = true;
    expect(isBlocked()).toBe(true);
  });
});
