import { reportOnce } from '../core/report.ts';
import { makeMaterial } from '../materials/makeMaterial.ts';
import type { Material } from '../materials/Material.ts';
import { readColor } from '../materials/readColor.ts';
import { ParticleSystem } from '../particles/ParticleSystem.ts';
import { Collider } from '../physics/Collider.ts';
import { CollisionMesh } from '../physics/CollisionMesh.ts';
import { Animator } from './Animator.ts';
import { Camera } from './Camera.ts';
import { Clip } from './Clip.ts';
import { Lamp } from './Lamp.ts';
import { MeshRenderer } from './MeshRenderer.ts';
import { Node3D } from './Node3D.ts';
import { animatorsOf, type PrefabFiles } from './PrefabFiles.ts';
import type { AnimatorRecord, ColliderRecord, NodeRecord, PrefabRecord, SpriteRecord } from './PrefabRecord.ts';
import { Sprite } from './Sprite.ts';
import { Trail } from './Trail.ts';

const PLAIN = { kind: 'unlit' } as const;

/** Puts a prefab's nodes together from its record and files. */
export class PrefabBuilder {
  private readonly materials = new Map<string, Material>();
  private readonly root: Node3D;

  constructor(
    private readonly record: PrefabRecord,
    private readonly files: PrefabFiles,
    name: string,
  ) {
    const tops = files.model?.nodes ?? [];
    this.root = record.glbIsRoot && tops[0] ? tops[0] : new Node3D();
    this.root.name = record.name ?? name;
    if (!record.glbIsRoot) for (const node of tops) this.root.addChild(node);
  }

  build(): Node3D {
    const { nodes = [] } = this.record;
    for (const { renderer, materialName } of this.files.model?.meshes ?? []) renderer.sharedMaterial = this.material(materialName);
    for (const record of nodes) this.place(record);
    // Last, because colliders and animators need the nodes below them.
    for (const { path, collider } of nodes) if (collider) addCollider(this.node(path), collider);
    for (const record of animatorsOf(this.record)) this.addAnimator(record);
    return this.root;
  }

  private material(name: string): Material {
    let material = this.materials.get(name);
    if (!material) {
      const record = this.files.materials[name];
      if (!record) reportOnce(`material ${name}`, `The record of "${this.root.name}" doesn't define the material "${name}".`);
      this.materials.set(name, (material = makeMaterial(name, record ?? PLAIN, this.files.picture)));
    }
    return material;
  }

  /** Finds the node at a path, and creates missing ones. */
  private node(path: string): Node3D {
    let node = this.root;
    if (path !== '') for (const name of path.split('/')) node = node.getChildByName(name) ?? node.addChild(new Node3D(name));
    return node;
  }

  private place(record: NodeRecord): void {
    const node = this.node(record.path);
    const { transform } = node;
    if (record.active !== undefined) node.active = record.active;
    if (record.position) transform.localPosition.fromArray(record.position);
    if (record.rotation) transform.localRotationEuler = transform.localRotationEuler.fromArray(record.rotation);
    if (record.scale) transform.localScale.fromArray(record.scale);
    const model = record.prefab && this.files.modelOf(record.prefab);
    if (model) node.addChild(model);
    this.addParts(node, record);
  }

  private addParts(node: Node3D, { camera, sprite, particles, trail, lamp }: NodeRecord): void {
    if (lamp) Object.assign(node.addComponent(Lamp), { color: readColor(lamp.color), reach: lamp.reach });
    if (camera) {
      const lens = node.addComponent(Camera);
      lens.fieldOfView = camera.fov;
      lens.nearPlane = camera.near;
      lens.farPlane = camera.far;
    }
    if (sprite) this.paintSprite(node.addComponent(Sprite), sprite);
    if (particles) {
      const system = node.addComponent(ParticleSystem);
      system.settings = particles;
      system.startDelay = particles.startDelay ?? 0;
      system.duration = particles.duration;
      system.picture = this.files.picture(particles.map);
    }
    if (trail) {
      const ribbon = node.addComponent(Trail);
      ribbon.seconds = trail.seconds;
      ribbon.width = trail.width;
      ribbon.color = readColor(trail.color);
      ribbon.picture = this.files.picture(trail.map);
    }
  }

  private paintSprite(sprite: Sprite, record: SpriteRecord): void {
    sprite.picture = this.files.picture(record.map);
    sprite.width = record.width;
    sprite.height = record.height;
    sprite.color = readColor(record.color, record.opacity);
    sprite.isAdded = record.additive ?? true;
    sprite.facing = record.facing ?? 'camera';
    sprite.flicker = record.flicker ?? 0;
    if (record.at) sprite.places = record.at;
  }

  private addAnimator(record: AnimatorRecord): void {
    const animator = this.node(record.path).addComponent(Animator);
    const tracks = Object.entries(record.tracks ?? {}).map(([name, track]) => Clip.fromRecord(name, track, record.path));
    const clips = new Map<string, Clip>();
    // The model's own clips come last, so that they win over shared ones of the same name.
    for (const clip of [...this.files.clips(record.clips), ...tracks, ...(this.files.model?.clips ?? [])]) clips.set(clip.name, clip.for(record));
    animator.clips = clips;
    animator.startClip = record.start ?? '';
  }
}

function addCollider(node: Node3D, { group, canCollideWith, visible }: ColliderRecord): void {
  const collider = node.addComponent(Collider);
  collider.mesh = CollisionMesh.of(node);
  if (group !== undefined) collider.collisionGroup = group;
  if (canCollideWith !== undefined) collider.canCollideWith = canCollideWith;
  if (visible === false) hide(node);
}

function hide(node: Node3D): void {
  for (const renderer of node.getComponents(MeshRenderer)) renderer.enabled = false;
  for (const child of node.children) hide(child);
}
