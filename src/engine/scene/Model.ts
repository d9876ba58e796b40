import { InterpolateLinear, SkinnedMesh, type AnimationClip, type BufferGeometry, type KeyframeTrack, type Mesh, type Object3D } from 'three';
import { GLTFLoader, type GLTFParser } from 'three/addons/loaders/GLTFLoader.js';
import { meshDecoder } from '../host/meshDecoder.ts';
import { Clip, type ClipKeys, type ClipProperty, type ClipTrack } from './Clip.ts';
import { EvenKeys } from './EvenKeys.ts';
import { MeshData } from './MeshData.ts';
import { MeshRenderer } from './MeshRenderer.ts';
import { Node3D } from './Node3D.ts';
import { SkinnedMeshRenderer } from './SkinnedMeshRenderer.ts';

/** The contents of a .glb file: nodes with meshes and bones, and clips. Of its materials only the names are used. */
export interface Model {
  readonly nodes: readonly Node3D[];
  readonly meshes: readonly { renderer: MeshRenderer; materialName: string }[];
  readonly clips: readonly Clip[];
}

const PROPERTIES: Record<string, ClipProperty> = { position: 'position', quaternion: 'rotation', scale: 'scale' };

const reader = new GLTFLoader();
if (meshDecoder) reader.setMeshoptDecoder(meshDecoder);
// Textures aren't read from .glb files: models share them as separate files, and in Node there are none.
reader.register(() => ({ name: 'withoutPictures', loadTexture: () => Promise.resolve(null) }) as never);

export async function readModel(bytes: ArrayBuffer): Promise<Model> {
  const { scene, animations, parser } = await reader.parseAsync(bytes, '');
  // three.js creates child objects for the primitives of a mesh, which aren't nodes of the file.
  const isNode = (object: Object3D) => parser.associations.get(object)?.nodes !== undefined;
  return new Reading(isNode, await readFarMeshes(scene, parser)).read(scene, animations);
}

/** Reads the simpler meshes for greater distances. A node names its one in the extra `far`. */
async function readFarMeshes(scene: Object3D, parser: GLTFParser): Promise<ReadonlyMap<Object3D, BufferGeometry>> {
  const found = new Map<Object3D, BufferGeometry>();
  const owners: Object3D[] = [];
  scene.traverse(object => 'far' in object.userData && owners.push(object));
  for (const owner of owners) found.set(owner, ((await parser.getDependency('mesh', owner.userData.far as number)) as Mesh).geometry);
  return found;
}

/** Converts the objects of three.js to the game's nodes. */
class Reading {
  private readonly nodes = new Map<Object3D, Node3D>();
  private readonly skins: { renderer: SkinnedMeshRenderer; mesh: SkinnedMesh }[] = [];
  private readonly meshes: { renderer: MeshRenderer; materialName: string }[] = [];

  constructor(
    private readonly isNode: (object: Object3D) => boolean,
    private readonly farMeshes: ReadonlyMap<Object3D, BufferGeometry>,
  ) {}

  read(scene: Object3D, animations: readonly AnimationClip[]): Model {
    const nodes = scene.children.map(child => this.readNode(child));
    for (const { renderer, mesh } of this.skins) {
      renderer.bones = mesh.skeleton.bones.map(bone => this.nodes.get(bone)!);
      renderer.boneInverses = mesh.skeleton.boneInverses;
    }
    const objects = new Map([...this.nodes.keys()].map(object => [object.name, object]));
    return { nodes, meshes: this.meshes, clips: animations.map(animation => readClip(animation, objects)) };
  }

  private readNode(object: Object3D): Node3D {
    const node = new Node3D(nameOf(object));
    this.nodes.set(object, node);
    node.transform.localPosition.copy(object.position);
    node.transform.localRotation.copy(object.quaternion);
    node.transform.localScale.copy(object.scale);
    if (isMesh(object)) this.readMesh(object, node);
    for (const child of object.children) {
      if (this.isNode(child)) node.addChild(this.readNode(child));
      else if (isMesh(child)) this.readMesh(child, node);
    }
    return node;
  }

  private readMesh(mesh: Mesh, node: Node3D): void {
    const renderer = node.addComponent(mesh instanceof SkinnedMesh ? SkinnedMeshRenderer : MeshRenderer);
    renderer.mesh = new MeshData(mesh.geometry, this.farMeshes.get(mesh));
    const material = Array.isArray(mesh.material) ? mesh.material[0]! : mesh.material;
    this.meshes.push({ renderer, materialName: material.name });
    if (mesh instanceof SkinnedMesh) this.skins.push({ renderer: renderer as SkinnedMeshRenderer, mesh });
  }
}

function readClip(animation: AnimationClip, objects: ReadonlyMap<string, Object3D>): Clip {
  const tracks = animation.tracks.map((track): ClipTrack => {
    const end = track.name.lastIndexOf('.');
    const object = objects.get(track.name.slice(0, end))!;
    const property = PROPERTIES[track.name.slice(end + 1)]!;
    return { path: [nameOf(object)], property, keys: keysOf(track), restHeight: property === 'position' ? object.position.y : undefined };
  });
  return new Clip(animation.name, animation.duration, tracks);
}

function keysOf(track: KeyframeTrack): ClipKeys {
  if (track.getInterpolation() === InterpolateLinear) return new EvenKeys(track.times, track.values, track.getValueSize(), track.name.endsWith('.quaternion'));
  return (track as KeyframeTrack & { createInterpolant(): ClipKeys }).createInterpolant();
}

/** The original name. three.js changes names to make them unique and to remove spaces. */
const nameOf = (object: Object3D) => (object.userData.name as string | undefined) ?? object.name;

const isMesh = (object: Object3D): object is Mesh => (object as Mesh).isMesh === true;
