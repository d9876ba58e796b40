import { Matrix4 } from '../math/Matrix4.ts';
import { Quaternion } from '../math/Quaternion.ts';
import { Vector3 } from '../math/Vector3.ts';
import { EulerMemory } from './EulerMemory.ts';

/** Each new world matrix gets a number of its own. Children compare it to see whether theirs is still valid. */
let lastVersion = 0;

/**
 * The position, rotation and scale of a node. Right-handed with y up, in metres and degrees. Euler angles are (pitch,
 * yaw, roll), applied with yaw first.
 *
 * Getters return vectors that are reused: read them immediately, or change them and assign them back. Setters copy. The
 * local vectors may also be changed directly, because world values are checked against them whenever they're read.
 */
export class Transform {
  /** Engine only: local space to world space, right after `refresh`. */
  readonly matrixWorld = new Matrix4();
  /** Engine only: the transform of the parent node. */
  parent: Transform | undefined;

  private readonly $localPosition = new Vector3();
  private readonly $localRotation = new Quaternion();
  private readonly $localScale = new Vector3(1, 1, 1);
  private readonly angles = new EulerMemory();

  private readonly worldPlace = new Vector3();
  private readonly worldTurn = new Quaternion();
  private readonly worldSize = new Vector3(1, 1, 1);
  private readonly worldAngles = new EulerMemory();
  private readonly givenTurn = new Quaternion();
  private readonly givenSize = new Vector3();

  private version = 0;
  private versionAbove = -1;
  private isIdentity = true;
  /** The local values that `matrixWorld` was made of. */
  private readonly madeOf = new Float64Array(10);

  get localPosition(): Vector3 {
    return this.$localPosition;
  }

  set localPosition(value: Vector3) {
    this.$localPosition.copy(value);
  }

  get localRotation(): Quaternion {
    return this.$localRotation;
  }

  set localRotation(value: Quaternion) {
    this.$localRotation.copy(value);
  }

  get localRotationEuler(): Vector3 {
    return this.angles.read(this.$localRotation);
  }

  set localRotationEuler(value: Vector3) {
    this.angles.write(value, this.$localRotation);
  }

  get localScale(): Vector3 {
    return this.$localScale;
  }

  set localScale(value: Vector3) {
    this.$localScale.copy(value);
  }

  get position(): Vector3 {
    this.refresh();
    return this.worldPlace.setFromMatrixPosition(this.matrixWorld);
  }

  set position(value: Vector3) {
    this.$localPosition.copy(value);
    if (this.isParentIdentity()) return;
    this.$localPosition.applyMatrix4(inverse.copy(this.parent!.matrixWorld).invert());
  }

  get rotation(): Quaternion {
    this.refresh();
    return this.givenTurn.copy(this.worldTurn);
  }

  set rotation(value: Quaternion) {
    this.$localRotation.copy(value).normalize();
    if (this.isParentIdentity()) return;
    this.$localRotation.premultiply(turnAbove.copy(this.parent!.worldTurn).invert());
  }

  get rotationEuler(): Vector3 {
    if (this.isParentIdentity()) return this.localRotationEuler;
    this.refresh();
    return this.worldAngles.read(this.worldTurn);
  }

  set rotationEuler(value: Vector3) {
    if (this.isParentIdentity()) {
      this.localRotationEuler = value;
      return;
    }
    this.worldAngles.write(value, written);
    this.rotation = written;
  }

  get scale(): Vector3 {
    this.refresh();
    return this.givenSize.copy(this.worldSize);
  }

  set scale(value: Vector3) {
    this.$localScale.copy(value);
    if (this.isParentIdentity()) return;
    this.$localScale.divide(this.parent!.worldSize);
  }

  /** The direction of the local −z in the world. Note that a figure's face points the other way. */
  getForward(out: Vector3): Vector3 {
    this.refresh();
    return out.set(0, 0, -1).applyQuaternion(this.worldTurn);
  }

  getUp(out: Vector3): Vector3 {
    this.refresh();
    return out.set(0, 1, 0).applyQuaternion(this.worldTurn);
  }

  getRight(out: Vector3): Vector3 {
    this.refresh();
    return out.set(1, 0, 0).applyQuaternion(this.worldTurn);
  }

  /** Converts from local to world space. Reused, so read it immediately. */
  get worldMatrix(): Matrix4 {
    this.refresh();
    return this.matrixWorld;
  }

  /** Moves along the node's own axes, or along the world's. */
  translate(by: Vector3, isLocal = true): void {
    if (isLocal) this.$localPosition.add(moved.copy(by).applyQuaternion(this.$localRotation));
    else this.position = moved.copy(this.position).add(by);
  }

  /** Turns the node so that its −z points to the target. */
  lookAt(target: Vector3, up: Vector3, isLocal = false): void {
    if (isLocal) Quaternion.lookAt(this.$localPosition, target, up, this.$localRotation);
    else this.rotation = Quaternion.lookAt(this.position, target, up, written.copy(this.rotation));
  }

  /** Copies the local position, rotation and scale. */
  copyLocal(other: Transform): void {
    this.$localPosition.copy(other.$localPosition);
    this.$localRotation.copy(other.$localRotation);
    this.$localScale.copy(other.$localScale);
    this.angles.copy(other.angles);
  }

  /** Engine only: updates `matrixWorld` if this node or one of its parents has changed. Returns its version. */
  refresh(): number {
    const above = this.parent ? this.parent.refresh() : 0;
    const { $localPosition: place, $localRotation: turn, $localScale: size, madeOf } = this;
    if (
      above === this.versionAbove &&
      place.x === madeOf[0] &&
      place.y === madeOf[1] &&
      place.z === madeOf[2] &&
      turn.x === madeOf[3] &&
      turn.y === madeOf[4] &&
      turn.z === madeOf[5] &&
      turn.w === madeOf[6] &&
      size.x === madeOf[7] &&
      size.y === madeOf[8] &&
      size.z === madeOf[9]
    ) {
      return this.version;
    }
    this.versionAbove = above;
    this.make();
    return (this.version = ++lastVersion);
  }

  private make(): void {
    const { $localPosition: place, $localRotation: turn, $localScale: size, madeOf, parent } = this;
    // Callers keep a figure upright by setting x and z of its rotation to 0, after which it must be normalised.
    if (Math.abs(turn.lengthSq() - 1) > 1e-9) turn.normalize();
    madeOf[0] = place.x;
    madeOf[1] = place.y;
    madeOf[2] = place.z;
    madeOf[3] = turn.x;
    madeOf[4] = turn.y;
    madeOf[5] = turn.z;
    madeOf[6] = turn.w;
    madeOf[7] = size.x;
    madeOf[8] = size.y;
    madeOf[9] = size.z;
    this.matrixWorld.compose(place, turn, size);
    this.worldTurn.copy(turn);
    this.worldSize.copy(size);
    this.isIdentity = turn.w === 1 && place.lengthSq() === 0 && size.x === 1 && size.y === 1 && size.z === 1;
    if (!parent || parent.isIdentity) return;
    this.isIdentity = false;
    this.matrixWorld.premultiply(parent.matrixWorld);
    this.worldTurn.premultiply(parent.worldTurn);
    this.worldSize.multiply(parent.worldSize);
  }

  private isParentIdentity(): boolean {
    if (!this.parent) return true;
    this.parent.refresh();
    return this.parent.isIdentity;
  }
}

const inverse = new Matrix4();
const turnAbove = new Quaternion();
const written = new Quaternion();
const moved = new Vector3();
