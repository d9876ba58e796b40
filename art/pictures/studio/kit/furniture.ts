import { Box3, BufferGeometry, Matrix4, Mesh, Quaternion, SkinnedMesh, Vector3, type Object3D } from 'three';
import { SurfacePass } from '../../../../src/engine/materials/SurfacePass.ts';
import { DEGREE } from '../../../../src/engine/math/degree.ts';
import type { Node3D } from '../../../../src/engine/scene/Node3D.ts';
import { Sprite } from '../../../../src/engine/scene/Sprite.ts';
import { addThing, scene, type Place } from './stage.ts';

/** A copy of a map's furniture, placed somewhere else for one picture. */
export class Copy extends Mesh {}

const UP = new Vector3(0, 1, 0);

interface Setting {
  yaw?: number;
  scale?: number;
  /** Only copies meshes in the box whose names match. */
  of?: RegExp;
  but?: RegExp;
}

/**
 * Copies everything in a box of the map to another position. `at` is the new position of the centre of the box's floor.
 */
export function furniture([min, max]: readonly [Place, Place], at: Place, { yaw = 0, scale = 1, of = /./, but = /^$/ }: Setting = {}): void {
  const box = new Box3(new Vector3(...min), new Vector3(...max));
  const move = new Matrix4()
    .compose(new Vector3(...at), new Quaternion().setFromAxisAngle(UP, yaw * DEGREE), new Vector3(scale, scale, scale))
    .multiply(new Matrix4().makeTranslation(-(min[0] + max[0]) / 2, -min[1], -(min[2] + max[2]) / 2));
  for (const mesh of stillMeshes(name => of.test(name) && !but.test(name))) {
    const geometry = trianglesOf(mesh, corners => corners.every(corner => box.containsPoint(corner)));
    if (!geometry) continue;
    const copy = new Copy(geometry, mesh.material);
    Object.assign(copy, { frustumCulled: false, renderOrder: mesh.renderOrder });
    copy.matrixWorld.copy(move).multiply(mesh.matrixWorld);
    scene.drawn.add(copy);
    addThing({ destroy: () => copy.removeFromParent() });
  }
}

/**
 * Removes objects and flames from the picture. `isInTheWay` gets the highest corner of each triangle, and the position
 * of each flame.
 */
export function takeAway(names: RegExp, isInTheWay: (top: Place) => boolean): void {
  for (const node of allNodes()) {
    const sprite = names.test(node.name) && node.getComponent(Sprite);
    if (!sprite) continue;
    const { places } = sprite;
    sprite.places = places.filter(place => !isInTheWay(new Vector3(...place).applyMatrix4(node.transform.worldMatrix).toArray()));
    addThing({ destroy: () => (sprite.places = places) });
  }
  for (const mesh of stillMeshes(name => names.test(name))) {
    const { geometry } = mesh;
    mesh.geometry = trianglesOf(mesh, corners => !isInTheWay(corners.reduce((a, b) => (a.y > b.y ? a : b)).toArray())) ?? new BufferGeometry();
    addThing({ destroy: () => (mesh.geometry = geometry) });
  }
}

function allNodes(node = scene.root): Node3D[] {
  return [node, ...node.children.flatMap(child => allNodes(child))];
}

/** The meshes of the map itself, without figures and copies, filtered by the names of their nodes. */
function stillMeshes(isWanted: (name: string) => boolean): Mesh<BufferGeometry, SurfacePass>[] {
  const names = new Map(allNodes().map(node => [node.transform.matrixWorld, node.name]));
  const isStill = (each: Object3D): each is Mesh<BufferGeometry, SurfacePass> =>
    each instanceof Mesh && !(each instanceof Copy || each instanceof SkinnedMesh) && each.material instanceof SurfacePass && each.geometry.index;
  return scene.drawn.children.filter(isStill).filter(mesh => isWanted(names.get(mesh.matrixWorld) ?? ''));
}

/** The triangles of a mesh whose corners pass a test, in the map's coordinates. Null if there are none. */
function trianglesOf({ geometry, matrixWorld }: Mesh<BufferGeometry>, test: (corners: [Vector3, Vector3, Vector3]) => boolean): BufferGeometry | null {
  const places = geometry.getAttribute('position');
  const corners = Array.from({ length: places.count }, (_, i) => new Vector3().fromBufferAttribute(places, i).applyMatrix4(matrixWorld));
  const index = geometry.index!.array;
  const chosen: number[] = [];
  for (let i = 0; i < index.length; i += 3) {
    const [a, b, c] = [index[i]!, index[i + 1]!, index[i + 2]!];
    if (test([corners[a]!, corners[b]!, corners[c]!])) chosen.push(a, b, c);
  }
  if (chosen.length === 0) return null;
  const part = new BufferGeometry().setIndex(chosen);
  for (const [name, attribute] of Object.entries(geometry.attributes)) part.setAttribute(name, attribute);
  return part;
}
