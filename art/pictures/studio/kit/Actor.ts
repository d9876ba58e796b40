import { Box3, type BufferAttribute } from 'three';
import { DEGREE } from '../../../../src/engine/math/degree.ts';
import { Quaternion } from '../../../../src/engine/math/Quaternion.ts';
import { Vector3 } from '../../../../src/engine/math/Vector3.ts';
import { Animator } from '../../../../src/engine/scene/Animator.ts';
import { findPart } from '../../../../src/engine/scene/findPart.ts';
import { MeshData } from '../../../../src/engine/scene/MeshData.ts';
import type { Node3D } from '../../../../src/engine/scene/Node3D.ts';
import { bodyMesh } from '../../../../src/world/entity/bodyMesh.ts';
import { isBare, put, shade, vector, type Place } from './stage.ts';

/** A direction relative to the figure: x to its left, y up, z forwards. */
type Way = Place;
type Side = 'L' | 'R';
type Mood = 'Afraid' | 'Hit' | 'Glad';
const MOODS: readonly Mood[] = ['Afraid', 'Hit', 'Glad'];

interface Pose {
  clip?: string;
  /** The moment of the clip, from 0 (start) to 1 (end). */
  share?: number;
  scale?: number;
  mood?: Mood;
}

/** A figure of the game, stopped at a moment of a clip. Its pose can be changed from there. */
export class Actor {
  /** The direction of the face, in the coordinates of the head's bone. */
  private readonly front: Vector3;

  private constructor(readonly node: Node3D) {
    this.front = new Vector3(0, 0, 1).applyQuaternion(node.transform.rotation).applyQuaternion(this.bone('Head').transform.rotation.invert());
  }

  static async enter(model: string, at: Place, yaw: number, { clip = 'stand', share = 0, scale = 1, mood }: Pose = {}): Promise<Actor> {
    const node = await put(model, at, yaw, scale);
    const actor = new Actor(node);
    const body = bodyMesh(node)!;
    body.mesh = new MeshData(body.mesh!.geometry); // always the detailed mesh, at any distance
    if (isBare()) {
      body.hasShadow = false;
      const glow = findPart(node, ['light']); // the light that the figure casts on the floor
      if (glow) glow.active = false;
    }
    const animator = node.getChildAt(0)!.getComponent(Animator) ?? node.getComponent(Animator)!;
    animator.play(clip, share);
    animator.advance(0);
    animator.speed = 0;
    if (mood) for (const each of MOODS) findPart(node, [`D_${each}`])?.transform.localScale.setScalar(each === mood ? 1 : 0.01);
    return actor;
  }

  bone(name: string): Node3D {
    const bone = findPart(this.node, [name]) ?? findPart(this.node, [`Bip001 ${name}`]);
    if (!bone) throw new Error(`${this.node.name} has no ${name}.`);
    return bone;
  }

  at(bone: string): [number, number, number] {
    return this.bone(bone).transform.position.toArray();
  }

  /** The bounding box of the body, or of the part that moves with one bone. */
  extent(bone?: string): Box3 {
    const { bones, boneInverses, mesh } = bodyMesh(this.node)!;
    const [places, indices, weights] = ['position', 'skinIndex', 'skinWeight'].map(name => mesh!.geometry.getAttribute(name)) as [BufferAttribute, BufferAttribute, BufferAttribute];
    const wanted = bone && bones.indexOf(this.bone(bone));
    const moves = bones.map((each, i) => each.transform.worldMatrix.clone().multiply(boneInverses[i]!));
    const box = new Box3();
    for (let i = 0; i < places.count; i++) {
      const share = [0, 1, 2, 3].map(k => weights.getComponent(i, k));
      const strongest = indices.getComponent(i, share.indexOf(Math.max(...share)));
      if (!bone || strongest === wanted) box.expandByPoint(new Vector3().fromBufferAttribute(places, i).applyMatrix4(moves[strongest]!));
    }
    return box;
  }

  /** Rotates a bone by this angle about a direction: [1, 0, 0] makes the figure bow. */
  bend(bone: string, about: Way, degrees: number): this {
    turn(this.bone(bone), new Quaternion().setFromAxisAngle(this.inWorld(about), degrees * DEGREE));
    return this;
  }

  /** Rotates a bone so that the next one lies in this direction. */
  aim(bone: string, next: string, way: Way): this {
    const from = this.bone(next).transform.position.clone().sub(this.bone(bone).transform.position);
    turnFrom(this.bone(bone), from, this.inWorld(way));
    return this;
  }

  /**
   * Moves a hand to a position. `elbow` and `fingers` are the directions in which they point. If the target is too far
   * away, the arm points at it.
   */
  reach(side: Side, target: Place, elbow: Way, fingers: Way): this {
    const [arm, fore, hand] = ['UpperArm', 'Forearm', 'Hand'].map(name => this.bone(`${side} ${name}`)) as [Node3D, Node3D, Node3D];
    const [a, b, c] = [arm, fore, hand].map(bone => bone.transform.position.clone()) as [Vector3, Vector3, Vector3];
    const [upper, lower] = [a.distanceTo(b), b.distanceTo(c)];
    const way = vector(target).sub(a);
    const far = Math.min(way.length(), (upper + lower) * 0.999);
    way.normalize();
    const along = (upper ** 2 - lower ** 2 + far ** 2) / (2 * far);
    const aside = this.inWorld(elbow);
    aside.addScaledVector(way, -aside.dot(way)).normalize();
    const joint = a.clone().addScaledVector(way, along).addScaledVector(aside, Math.sqrt(Math.max(0, upper ** 2 - along ** 2)));
    turnFrom(arm, b.clone().sub(a), joint.sub(a));
    const bent = fore.transform.position.clone();
    turnFrom(fore, hand.transform.position.clone().sub(bent), a.clone().addScaledVector(way, far).sub(bent));
    return this.aim(`${side} Hand`, `${side} Finger1`, fingers);
  }

  /** Turns the face towards a position. The share `neck` of the rotation is done by the neck. */
  gaze(target: Place, share = 1, neck = 0.35): this {
    const head = this.bone('Head');
    const front = () => this.front.clone().applyQuaternion(head.transform.rotation);
    const goal = () => vector(target).sub(head.transform.position);
    turnFrom(this.bone('Neck'), front(), goal(), share * neck);
    turnFrom(head, front(), goal(), (share * (1 - neck)) / (1 - share * neck));
    return this;
  }

  shade(share: number): this {
    shade(this.node, share);
    return this;
  }

  private inWorld(way: Way): Vector3 {
    return vector(way).normalize().applyQuaternion(this.node.transform.rotation);
  }
}

function turn(bone: Node3D, by: Quaternion): void {
  bone.transform.rotation = by.clone().multiply(bone.transform.rotation);
}

function turnFrom(bone: Node3D, from: Vector3, to: Vector3, share = 1): void {
  turn(bone, new Quaternion().slerp(new Quaternion().setFromUnitVectors(from.normalize(), to.normalize()), share));
}
