import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';

/** The bones of a figure's model by their names. */
export class RoleBone {
  sp!: Node3D;
  /** The model below its node. */
  spRoot!: Node3D;
  readonly Bkeys: string[] = [];
  private readonly bones = new Map<string, Node3D>();

  initSp(sp: Node3D): void {
    this.sp = sp;
    this.spRoot = sp.getChildAt(0) ?? sp;
    this.Bkeys.length = 0;
    this.bones.clear();
    const skeleton = this.spRoot.getChildAt(0);
    if (skeleton) this.read(skeleton);
  }

  /** World position of a bone, or of the figure itself if the bone doesn't exist. */
  readBonePosByName(name: string, out: Vector3): void {
    out.copy(this.getBoneNode(name).transform.position);
  }

  getBoneNode(name: string): Node3D {
    return this.bones.get(name) ?? this.sp;
  }

  /** Copies this figure's place and pose to another one with the same skeleton. */
  cloneTo(other: RoleBone): void {
    const from = this.sp.transform;
    const to = other.sp.transform;
    to.position = from.position;
    to.rotationEuler = from.rotationEuler;
    to.scale = from.scale;
    for (const [name, bone] of this.bones) other.bones.get(name)?.transform.copyLocal(bone.transform);
  }

  private read(bone: Node3D): void {
    this.bones.set(bone.name, bone);
    this.Bkeys.push(bone.name);
    for (const child of bone.children) this.read(child);
  }
}
