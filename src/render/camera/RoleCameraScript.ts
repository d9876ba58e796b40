import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Component } from '../../engine/scene/Component.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { easeOfFrame } from '../../engine/time/frames.ts';
import { Ease } from '../../engine/time/ease.ts';
import { tween } from '../../engine/time/tween.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { DegToRad, RadToDeg } from '../../shell/numbers/values.ts';
import { relativeWidth, StageSize } from '../../shell/pages/StageSize.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { Boom } from './Boom.ts';
import { elbowRoom, headroom } from './lensRoom.ts';
import { pitchAt, Shoulder, STEEPEST } from './Shoulder.ts';
import { TouchDrag } from './TouchDrag.ts';

/** The camera's distance, height above the target and pitch, by the kind of target. */
const VIEWS: Record<string, { radius: number; height: number; pitch?: number }> = {
  role: { radius: 2.9, height: 1.7, pitch: 10 },
  boss: { radius: 3.2, height: 2.3, pitch: 10 },
  fall: { radius: 2, height: 1, pitch: 20 },
};
const PLAIN_VIEW = { radius: 2.2, height: 1.55 };

/** The `relativeWidth` of a 4:3 screen, from which on the extra distance is added in full. */
const FOUR_TO_THREE = 4 / 3 / (StageSize.width / StageSize.height);

const VIEW_MS = 300;
/** The height of a hider's eyes in metres. The camera moves around a point that is higher, if there's room. */
const EYE_HEIGHT = 1.5;
/** The height of a hider's chest in metres. It must stay in view. */
const CHEST_HEIGHT = 1.05;
/** The share of the remaining rotation that is done in 1/60 second. */
const YAW_EASE = 0.3;
const SHOT_EASE = 0.1;
const SPRING_MS = 1000;

/** The height of a hunter's shoulders, which must stay in the picture, in metres. */
const HUNTERS_SHOULDERS = 1.6;
/** The height of a figure that lies on the floor, which must stay in the picture, in metres. */
const LYING_HEIGHT = 0.3;

/** Without space behind a hider, the lens is at least this much higher than the centre of its orbit, in metres. */
const RISE = 0.5;

/**
 * Figures closer to the lens than this aren't drawn, because a hunter's back would fill the picture. This doesn't apply
 * in hide points.
 */
const CLEARANCE = 1.1;
/** Posts closer than this to the line between the lens and a hider's chest aren't drawn. */
const GAP = 0.4;
/** Half the size of a standing hider. */
const OUTLINE = { width: 0.42, height: 0.8 };
/** Half the size of a fallen hider, seen from above. */
const LYING = { width: 0.8, height: 0.8 };
/** Like `GAP`, for the line to the target of a fixed camera position. */
const AIM_GAP = 1;

const angles = new Vector3();
const place = new Vector3();
const eye = new Vector3();
const lens = new Vector3();
const head = new Vector3();
const raised = new Vector3();
const right = new Vector3();

/** A narrow screen shows less to the sides, so the camera stands farther off. */
function narrowScreenRadius(): number {
  const narrowness = relativeWidth();
  const share = (1 - narrowness) / (1 - FOUR_TO_THREE);
  return 2 * narrowness * Math.min(1, Math.max(0, share));
}

/**
 * The match's camera: it follows a figure, and the player turns it around that figure. It never looks through a wall.
 */
export class RoleCameraScript extends Component {
  radius = 2.2;
  /** The centre of the camera's orbit, relative to the target. Only y changes. */
  readonly _relPos = new Vector3(0, 1.5, 0);
  cameraRtX = 15;
  readonly minCameraRtX = -20;
  readonly maxCameraRtX = 30;
  /** The orbit's yaw. The node's own rotation has the opposite sign. */
  bodyRtY = 180;
  target: Node3D | null = null;
  IsEnter = true;
  /** Whether the camera is at a fixed position, for example for a crystal. */
  isFixedAni = false;
  /** Whether the player looks around without moving the camera. */
  isOnlyCam = false;
  maxCamX = 0;
  minCamX = 0;
  maxCamY = 0;
  minCamY = 0;
  readonly dampDis = 5;
  readonly dampValue = 30;

  private syncCamera: Camera | null = null;
  private touchView: Node2D | null = null;
  private drag: TouchDrag | null = null;
  private readonly markPos = new Vector3();
  private readonly markRt = new Quaternion();
  private readonly _cameraPos = new Vector3();
  private endYaw = -180;
  private readonly boom = new Boom();
  private readonly shoulder = new Shoulder();
  private readonly chest = new Vector3();
  /** The target of the present fixed position. Null if it has its own direction. */
  private aim: Vector3 | null = null;

  private get camera(): Node3D {
    return this.owner.getChildAt(0)!;
  }

  override onAwake(): void {
    this.initStartPos();
  }

  override onDestroy(): void {
    this.removeControl();
  }

  /** Moves the camera to its position immediately. */
  initStartPos(): void {
    this.endYaw = -this.bodyRtY;
    this.setRigYaw(this.endYaw);
    this.setDistance(this.radius);
    this.loosen();
  }

  /** Call it after a camera cut, so that nothing moves gradually from the previous picture. */
  private loosen(): void {
    this.boom.loosen();
    this.shoulder.loosen();
  }

  setTarget(target: Node3D, kind = 'role', resetsAngles = true, isEased = true): void {
    const view = VIEWS[kind] ?? PLAIN_VIEW;
    const radius = view.radius + narrowScreenRadius();
    tween.clearAll(this);
    tween.clearAll(this._relPos);
    if (isEased) {
      tween.to(this as RoleCameraScript, { radius }, VIEW_MS);
      tween.to(this._relPos, { y: view.height }, VIEW_MS);
    } else {
      this.radius = radius;
      this._relPos.y = view.height;
    }
    if (resetsAngles) {
      this.cameraRtX = view.pitch ?? this.cameraRtX;
      this.bodyRtY = 180;
      this.initStartPos();
    }
    this.target = target;
  }

  removeTarget(): void {
    this.target = null;
  }

  /** Sets the area in which the player can turn the view by dragging. */
  setTouchView(area: Node2D): void {
    this.touchView = area;
  }

  addControl(): void {
    this.removeControl();
    if (this.touchView) this.drag = new TouchDrag(this.touchView, (dx, dy) => this.turnOrbit(dx, dy));
  }

  /** Enables turning the view inside a hide point: a little to each side, and it springs back. */
  addCampRtControl(): void {
    this.removeControl();
    this.isOnlyCam = true;
    const { x, y } = this.camera.transform.rotationEuler;
    const [left = -45, right = 45] = (ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'horizontalRotationRangeOfCameraInSafeBox') ?? []) as number[];
    this.minCamX = x - 10;
    this.maxCamX = x + 10;
    this.minCamY = y + left;
    this.maxCamY = y + right;
    if (!this.touchView) return;
    const stopSpring = () => tween.clearAll(this.markLook);
    this.drag = new TouchDrag(this.touchView, (dx, dy) => this.lookAbout(dx, dy), stopSpring, () => this.springBack());
  }

  removeControl(): void {
    this.drag?.stop();
    this.drag = null;
    tween.clearAll(this.markLook);
    this.isOnlyCam = false;
  }

  // ---- Fixed shots

  clearFixedAni(): void {
    this.isFixedAni = false;
    const { transform } = this.camera;
    transform.rotationEuler = Utils3D.ZeroV3;
    transform.localRotationEuler = angles.set(-this.cameraRtX, 0, 0) as Vector3;
    tween.clearAll(this._cameraPos);
  }

  markCamPos(): void {
    this.markPos.copy(this.camera.transform.position);
    this.markRt.copy(this.camera.transform.rotation);
  }

  toMarkPos(ms: number, ease: Ease = Ease.expoOut): Promise<void> {
    return this.moveToFixedPosWithRt(this.markPos, this.markRt, ms, ease);
  }

  /** If the movement is interrupted, the promise never resolves. */
  moveToFixedPosWithRt(position: Vector3, rotation: Quaternion, ms: number, ease: Ease = Ease.expoOut, skipsIfBusy = false): Promise<void> {
    if (skipsIfBusy && this.isFixedAni) return Promise.resolve();
    this.isFixedAni = true;
    this.aim = null;
    const { transform } = this.camera;
    const end = { x: position.x, y: position.y, z: position.z };
    const turn = new Quaternion().copy(rotation) as Quaternion;
    tween.clearAll(this._cameraPos);
    this._cameraPos.copy(transform.position);
    const follow = () => {
      transform.position = this._cameraPos;
      transform.rotation = Quaternion.lerp(transform.rotation, turn, easeOfFrame(SHOT_EASE), Utils3D.tempQuaternion);
    };
    return new Promise(resolve => tween.to(this._cameraPos, end, ms, ease, resolve, 0, follow));
  }

  async moveToFixedPos(position: Vector3, lookAt: Vector3): Promise<void> {
    const rotation = Quaternion.lookAt(position, lookAt, Utils3D.UpV3, new Quaternion());
    const move = this.moveToFixedPosWithRt(position, rotation, 2000);
    this.aim = lookAt;
    await move;
    this.camera.transform.rotation = rotation;
  }

  setSyncCamera(camera: Camera | null): void {
    this.syncCamera = camera;
    if (camera) this.copyPose(camera);
  }

  setCameraRotaion(isAtOnce: boolean, yaw: number): void {
    this.bodyRtY = yaw;
    this.endYaw = -yaw;
    if (isAtOnce) this.setRigYaw(this.endYaw);
  }

  setCameraPos(yaw: number, pitch: number): void {
    this.bodyRtY = yaw;
    this.cameraRtX = pitch;
    this.initStartPos();
  }

  /** Runs after all figures have moved, so that the camera doesn't lag behind. */
  override onLateUpdate(): void {
    const isOrbiting = !this.isFixedAni && !this.isOnlyCam && this.IsEnter;
    const camera = this.camera.getComponent(Camera)!;
    camera.clearance = isOrbiting ? CLEARANCE : 0;
    camera.followed = this.isFixedAni ? this.aim : null;
    camera.gap = AIM_GAP;
    if (!isOrbiting) return this.loosen();
    if (this.syncCamera) this.copyPose(this.syncCamera);
    else if (this.target && !this.target.destroyed) {
      this.follow(this.target);
      camera.followed = this.chest;
      camera.gap = GAP * this.size;
      Object.assign(camera.outline, this.size < 1 ? LYING : { width: OUTLINE.width * this.size, height: OUTLINE.height * this.size });
    }
  }

  private follow(target: Node3D): void {
    const { transform } = this.owner;
    const { transform: view } = this.camera;
    const { position } = target.transform;
    const yaw = transform.localRotationEuler.y;
    this.setRigYaw(yaw + (this.endYaw - yaw) * easeOfFrame(YAW_EASE));
    this.setDistance(this.radius);
    const far = view.localPosition.y;
    const wish = this._relPos.y - EYE_HEIGHT;
    eye.copy(position).y += EYE_HEIGHT;
    const room = headroom(eye, wish + Math.max(far, RISE * this.size));
    head.copy(eye).y += Math.min(wish, room);
    transform.getRight(right);
    transform.position = head.addScaledVector(right, elbowRoom(head, right)) as Vector3;
    this.chest.copy(position).y += CHEST_HEIGHT * this.size;
    // The closer the lens has to be, the higher it rises, so that it looks over the figure's head.
    const near = room - Math.min(wish, room);
    raised.copy(head).y += near;
    const share = this.boom.settle(raised, eye, lens.copy(view.position) as Vector3, view);
    const distance = this.radius * share;
    this.setDistance(distance);
    view.localPosition = place.copy(view.localPosition).setY(near + (far - near) * share) as Vector3;
    // A fallen hider is seen from above. From beside its shoulder it would be out of view.
    if (this.size < 1) return this.keepInView(position, LYING_HEIGHT, 20, 90);
    const aside = this.shoulder.settle(lens.copy(view.position) as Vector3, eye, distance, this.size, transform);
    view.localPosition = place.copy(view.localPosition).add(aside) as Vector3;
    // For standing hiders the top of the head is always in view. Showing more of it would hide the surroundings.
    if (this.size > 1) this.keepInView(position, HUNTERS_SHOULDERS, 28, STEEPEST);
  }

  /**
   * Looks further down if a point at this height above the feet would be more than `lowest` degrees below the centre of
   * the picture. The picture's edge is at 30 degrees.
   */
  private keepInView(feet: Vector3, height: number, lowest: number, steepest: number): void {
    const { transform } = this.camera;
    const { x, y, z } = transform.position;
    const below = RadToDeg(Math.atan2(y - feet.y - height, Math.hypot(x - feet.x, z - feet.z)));
    const pitch = Math.min(steepest, below - lowest);
    if (pitch > -transform.localRotationEuler.x) transform.localRotationEuler = angles.set(-pitch, 0, 0) as Vector3;
  }

  /** The size of the followed figure. A hider has 1. */
  private get size(): number {
    return this._relPos.y / VIEWS.role!.height;
  }

  private setDistance(distance: number): void {
    const pitch = DegToRad(this.cameraRtX);
    const { transform } = this.camera;
    transform.localPosition = place.set(0, distance * Math.sin(pitch), distance * Math.cos(pitch)) as Vector3;
    transform.localRotationEuler = angles.set(-pitchAt(distance, this.cameraRtX), 0, 0) as Vector3;
  }

  private setRigYaw(yaw: number): void {
    this.owner.transform.localRotationEuler = angles.set(0, yaw, 0) as Vector3;
  }

  private copyPose({ owner }: Camera): void {
    this.camera.transform.position = owner.transform.position;
    this.camera.transform.rotation = owner.transform.rotation;
  }

  private turnOrbit(dx: number, dy: number): void {
    this.bodyRtY += dx / 3;
    this.endYaw = -this.bodyRtY;
    this.cameraRtX = Math.min(this.maxCameraRtX, Math.max(this.minCameraRtX, this.cameraRtX + dy / 5));
    this.camera.transform.localRotationEuler = angles.set(-this.cameraRtX, 0, 0) as Vector3;
  }

  /** The angles of the view inside a hide point, before they spring back. */
  private readonly markLook = { x: 0, y: 0 };

  /** Turns the view inside a hide point. Beyond its limits it hardly moves. */
  private lookAbout(dx: number, dy: number): void {
    const { x, y } = this.camera.transform.rotationEuler;
    this.look(this.pushed(x, dy / 10, this.minCamX, this.maxCamX), this.pushed(y, dx / 10, this.minCamY, this.maxCamY));
  }

  private pushed(angle: number, step: number, min: number, max: number): number {
    const beyond = step > 0 ? min - angle : angle - max;
    const next = angle - step * (beyond > 0 ? beyond / this.dampValue : 1);
    return Math.min(max + this.dampDis, Math.max(min - this.dampDis, next));
  }

  private springBack(): void {
    const { x, y } = this.camera.transform.rotationEuler;
    Object.assign(this.markLook, { x, y });
    const end = { x: Math.min(this.maxCamX, Math.max(this.minCamX, x)), y: Math.min(this.maxCamY, Math.max(this.minCamY, y)) };
    tween.to(this.markLook, end, SPRING_MS, Ease.linearNone, undefined, 0, () => this.look(this.markLook.x, this.markLook.y));
  }

  private look(x: number, y: number): void {
    const { transform } = this.camera;
    transform.rotationEuler = angles.set(x, y, transform.rotationEuler.z) as Vector3;
  }
}
