import { Box3, BufferGeometry, InstancedMesh, Matrix4, Mesh, Quaternion, SkinnedMesh, Vector3, type Object3D } from 'three';
import { SurfacePass } from '../../../../src/engine/materials/SurfacePass.ts';
import { DEGREE } from '../../../../src/engine/math/degree.ts';
import type { Node3D } from '../../../../src/engine/scene/Node3D.ts';
import { Sprite } from '../../../../src/engine/scene/Sprite.ts';
import { addThing, scene, type Place } from './stage.ts';

/** Furniture that stands for one picture somewhere else than in the map. */
export class Copy extends Mesh {}

const UP = new Vector3(0, 1, 0);

interface Setting {
  yaw?: number;
  scale?: number;
  /** Chooses among what lies in the box, by the names of its meshes. */
  of?: RegExp;
  but?: RegExp;
}

/** Copies what lies in a box of the map to a place; the middle of the box's floor comes to lie there. */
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

/** Takes away what stands in the way, flames too; each triangle is told by its highest corner. */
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

/** What the map itself draws, by the names of its nodes. */
function stillMeshes(isWanted: (name: string) => boolean): Mesh<BufferGeometry, SurfacePass>[] {
  const names = new Map(allNodes().map(node => [node.transform.matrixWorld, node.name]));
  const isStill = (each: Object3D): each is Mesh<BufferGeometry, SurfacePass> =>
    each instanceof Mesh && !(each instanceof Copy || each instanceof SkinnedMesh || each instanceof InstancedMesh) && each.material instanceof SurfacePass && each.geometry.index;
  return scene.drawn.children.filter(isStill).filter(mesh => isWanted(names.get(mesh.matrixWorld) ?? ''));
}

/** Those triangles of a mesh of whose corners, as they lie in the map, a test holds. */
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
