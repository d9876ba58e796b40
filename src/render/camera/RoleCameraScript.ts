import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Component } from '../../engine/scene/Component.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { clock } from '../../engine/time/clock.ts';
import { easeOfFrame } from '../../engine/time/frames.ts';
import { Ease } from '../../engine/time/ease.ts';
import { tween } from '../../engine/time/tween.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { Clamp01, DegToRad } from '../../shell/numbers/values.ts';
import { relativeWidth, StageSize } from '../../shell/pages/StageSize.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { HowFollowed } from '../../world/state/Scenery.ts';
import { Boom } from './Boom.ts';
import { headroom } from './lensRoom.ts';
import { Sidestep } from './Sidestep.ts';
import { TouchDrag } from './TouchDrag.ts';

/**
 * The camera's distance, height above the target and pitch, by the kind of target. If a wall is right behind the target, the
 * lens is higher by `rise`, so that it looks over the figure's hat.
 */
const VIEWS: Record<string, { radius: number; height: number; pitch?: number; rise: number }> = {
  role: { radius: 2.9, height: 1.7, pitch: 10, rise: 0.1 },
  boss: { radius: 3.2, height: 2.3, pitch: 10, rise: 0.5 },
  fall: { radius: 2, height: 1, pitch: 20, rise: -0.2 },
};
const PLAIN_VIEW: (typeof VIEWS)[string] = { radius: 2.2, height: 1.55, rise: 0.1 };

/** The `relativeWidth` of a 4:3 screen, from which on the extra distance is added in full. */
const FOUR_TO_THREE = 4 / 3 / (StageSize.width / StageSize.height);

/** If the target moves farther than this in one frame, it was placed there, and the camera follows immediately. In metres. */
const JUMP = 1;
const VIEW_MS = 300;
/** The height of a hider's eyes in metres. From here the camera looks for room. */
const EYE_HEIGHT = 1.5;
/** The share of the remaining rotation that is done in 1/60 second. */
const YAW_EASE = 0.3;
const SHOT_EASE = 0.1;
const SPRING_MS = 1000;

/** The height of a hider's chest in metres. No wall may hide it. */
const CHEST_HEIGHT = 1.05;
/** The closer the lens is to the figure, the more steeply it looks down, by at most this angle in degrees. */
const DIP = 12;

/**
 * Figures closer to the lens than this aren't drawn, because a hunter's back would fill the picture. This doesn't apply
 * in hide points.
 */
const HIDES_WITHIN = 1.1;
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
const nearest = new Vector3();
const farthest = new Vector3();
const right = new Vector3();

/** A narrow screen shows less to the sides, so the camera stands farther off. */
function narrowScreenRadius(): number {
  const narrowness = relativeWidth();
  const share = (1 - narrowness) / (1 - FOUR_TO_THREE);
  return 2 * narrowness * Clamp01(share);
}

/**
 * The match's camera: it follows a figure, and the player turns it around that figure. It never looks through a wall.
 */
export class RoleCameraScript extends Component {
  radius = 2.2;
  /** The centre of the camera's orbit, relative to the target. Only y changes. */
  readonly _relPos = new Vector3(0, 1.5, 0);
  /** How much higher than `_relPos` the lens is if a wall is right behind the target. */
  rise = 0;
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
  private readonly sidestep = new Sidestep();
  private readonly chest = new Vector3();
  /** The target's feet in the last frame. */
  private readonly feet = new Vector3();
  /** What the camera looks at from its present fixed position. Null if only a direction is given. */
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
    this.stepBack();
    this.lookDown();
    this.cut();
  }

  /** Call it after a camera cut, so that nothing moves gradually from the previous view. */
  private cut(): void {
    this.boom.cut();
    this.sidestep.cut();
  }

  setTarget(target: Node3D, kind = 'role', { keepsAngles = false, isAtOnce = false }: HowFollowed = {}): void {
    const view = VIEWS[kind] ?? PLAIN_VIEW;
    const radius = view.radius + narrowScreenRadius();
    tween.clearAll(this);
    tween.clearAll(this._relPos);
    if (isAtOnce) {
      this.radius = radius;
      this.rise = view.rise;
      this._relPos.y = view.height;
    } else {
      tween.to(this as RoleCameraScript, { radius, rise: view.rise }, VIEW_MS);
      tween.to(this._relPos, { y: view.height }, VIEW_MS);
    }
    if (!keepsAngles) {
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
    this.camera.transform.rotationEuler = Utils3D.ZeroV3;
    this.lookDown();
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
    const turn = new Quaternion().copy(rotation);
    const endsAt = clock.currTimer + ms;
    tween.clearAll(this._cameraPos);
    this._cameraPos.copy(transform.position);
    const follow = () => {
      transform.position = this._cameraPos;
      // A short movement would end before the eased turn does, and the view would jump in the next frame.
      const leftMs = endsAt - clock.currTimer;
      const share = leftMs > 0 ? Math.max(easeOfFrame(SHOT_EASE), clock.delta / (leftMs + clock.delta)) : 1;
      transform.rotation = Quaternion.lerp(transform.rotation, turn, share, Utils3D.tempQuaternion);
    };
    return new Promise(resolve => tween.to(this._cameraPos, end, ms, { ease, onEnd: resolve, onUpdate: follow }));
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
    // The player may have turned round several times. Without these full turns the view would whirl back through all of them.
    const { y } = this.owner.transform.localRotationEuler;
    this.setRigYaw(isAtOnce ? this.endYaw : y + 360 * Math.round((this.endYaw - y) / 360));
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
    camera.clearance = isOrbiting ? HIDES_WITHIN : 0;
    camera.followed = this.isFixedAni ? this.aim : null;
    camera.gap = AIM_GAP;
    if (!isOrbiting) return this.cut();
    if (this.syncCamera) this.copyPose(this.syncCamera);
    else if (this.target && !this.target.destroyed) {
      this.follow(this.target);
      camera.followed = this.chest;
      camera.gap = GAP * this.size;
      Object.assign(camera.outline, this.size < 1 ? LYING : { width: OUTLINE.width * this.size, height: OUTLINE.height * this.size });
    }
  }

  /** Turns the view exactly as the player wants. Only the lens's position depends on the walls around the figure. */
  private follow(target: Node3D): void {
    const { transform } = this.owner;
    const { transform: view } = this.camera;
    const { position } = target.transform;
    if (position.distanceTo(this.feet) > JUMP) this.cut();
    this.feet.copy(position);
    this.chest.copy(position).y += CHEST_HEIGHT * this.size;
    const yaw = transform.localRotationEuler.y;
    this.setRigYaw(yaw + (this.endYaw - yaw) * easeOfFrame(YAW_EASE));
    this.findNearest(position);
    transform.position = place.copy(nearest).setY(nearest.y - this.rise);
    this.stepBack();
    const share = this.boom.settle(nearest, this.chest, farthest.copy(view.position), view);
    view.position = nearest.lerp(farthest, share);
    this.lookDown(Math.min(this.maxCameraRtX, this.cameraRtX + DIP * (1 - share)));
  }

  /** Finds the lens's position for a figure without any space behind it. */
  private findNearest(feet: Vector3): void {
    const height = this._relPos.y + this.rise;
    const eyeHeight = Math.min(EYE_HEIGHT, height);
    nearest.copy(feet).y += eyeHeight;
    this.owner.transform.getRight(right);
    nearest.addScaledVector(right, this.sidestep.settle(nearest, right));
    nearest.y += headroom(nearest, height - eyeHeight);
  }

  /** The size of the followed figure. A hider has 1. */
  private get size(): number {
    return this._relPos.y / VIEWS.role!.height;
  }

  /** Moves the lens to its full distance behind the figure. */
  private stepBack(): void {
    const pitch = DegToRad(this.cameraRtX);
    this.camera.transform.localPosition = place.set(0, this.radius * Math.sin(pitch), this.radius * Math.cos(pitch));
  }

  private lookDown(pitch = this.cameraRtX): void {
    this.camera.transform.localRotationEuler = angles.set(-pitch, 0, 0);
  }

  private setRigYaw(yaw: number): void {
    this.owner.transform.localRotationEuler = angles.set(0, yaw, 0);
  }

  private copyPose({ owner }: Camera): void {
    this.camera.transform.position = owner.transform.position;
    this.camera.transform.rotation = owner.transform.rotation;
  }

  private turnOrbit(dx: number, dy: number): void {
    this.bodyRtY += dx / 3;
    this.endYaw = -this.bodyRtY;
    this.cameraRtX = Math.min(this.maxCameraRtX, Math.max(this.minCameraRtX, this.cameraRtX + dy / 5));
    this.lookDown();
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
    tween.to(this.markLook, end, SPRING_MS, { onUpdate: () => this.look(this.markLook.x, this.markLook.y) });
  }

  private look(x: number, y: number): void {
    const { transform } = this.camera;
    transform.rotationEuler = angles.set(x, y, transform.rotationEuler.z);
  }
}
