import { loader } from '../../engine/assets/Loader.ts';
import { Quaternion } from '../../engine/math/Quaternion.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Camera } from '../../engine/scene/Camera.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import type { Prefab } from '../../engine/scene/Prefab.ts';
import { timer } from '../../engine/time/timer.ts';
import type { ActionHideRow, HidePlace } from '../../services/config/rows/maps.ts';
import { prefabUrl } from '../../services/config/resourcePaths.ts';
import { TimeUtils } from '../../shell/TimeUtils.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { MemoryState } from '../state/MemoryState.ts';
import type { Scenery } from '../state/Scenery.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    TargetHidePoint: BaseHidePointEntity;
    ExTargetHidePoint: BaseHidePointEntity;
    HidePoints: readonly BaseHidePointEntity[];
    HidePointMemoryState: readonly MemoryState<BaseHidePointEntity>[];
  }
}

export enum HidePointState {
  StandBy,
  destroy,
}

const BURST_MS = 1000;
/** Time after which a figure counts as inside, or as outside again. */
const STEP_MS = 500;

/** A hide point, such as a wardrobe, with its three effects and the camera's view from inside. */
export class BaseHidePointEntity {
  static readonly ClassName = 'BaseHidePointEntity';

  _index!: number;
  _indexInParent!: number;
  state = HidePointState.StandBy;
  /** The distance from which it can be used. */
  radius = 0;
  /** The squared distance from which it can be used. Not exactly the square of `radius`. */
  radiusSqua = 0;
  checkPos: Vector3Ex | null = Vector3Ex.create();
  sp: Node3D | null = null;
  cfg: ActionHideRow | null = null;
  enterPointCfg: HidePlace | null = null;

  /** The effect that marks a free hide point. */
  efhid01: Node3D | null = null;
  /** The effect when a hider gets out. */
  efhide02: Node3D | null = null;
  /** The effect when a hider gets in. */
  ef_hide_into_01: Node3D | null = null;
  /** The pose of a figure inside. The node isn't part of any scene. */
  slotInSp!: Node3D;
  slotOutSp!: Node3D;
  /** Where a minion stands to look in. */
  Slot_boss_1!: Node3D;
  /** Where a boss stands to look in. */
  Slot_boss_2!: Node3D;
  /** The view from inside. Only the pose of these cameras is used: the player's own camera moves there. */
  camera!: Camera;
  cameraOut!: Camera;

  constructor(readonly gameMgr: Scenery['gameMgr']) {}

  initFromSp(sp: Node3D, place: HidePlace): void {
    this.sp = sp;
    this.efhid01 = this.addEffect('ef_hide_01');
    this.efhide02 = this.addEffect('ef_hide_02');
    this.ef_hide_into_01 = this.addEffect('ef_hide_into_01');
    this.slotInSp = new Node3D('slotIn');
    this.slotInSp.transform.position = sp.transform.position;
    this.slotInSp.transform.rotationEuler = turned(sp.transform.rotationEuler, -180);
    this.slotOutSp = this.Slot_boss_1 = this.Slot_boss_2 = sp;
    this.camera = this.cameraOut = viewOut(place);
  }

  take(who: BaseRoleEntity): void {
    this.gameMgr.hidePointMStates[this._index]?.take(who);
  }

  leave(who: BaseRoleEntity): void {
    this.gameMgr.hidePointMStates[this._index]?.leave(who);
  }

  isTakenBy({ _index }: BaseRoleEntity): boolean {
    return this.gameMgr.hidePointMStates[this._index]?.isControl(_index) ?? false;
  }

  setV(isMarked: boolean): void {
    if (this.efhid01) this.efhid01.active = isMarked;
  }

  playInAni(): Promise<void> {
    this.setV(false);
    this.burst(this.ef_hide_into_01);
    return TimeUtils.timeOnce(STEP_MS, this);
  }

  playOutAni(): Promise<void> {
    this.setV(true);
    this.burst(this.efhide02);
    return TimeUtils.timeOnce(STEP_MS, this);
  }

  recover(): void {
    timer.clearAll(this);
    for (const effect of [this.efhid01, this.efhide02, this.ef_hide_into_01]) effect?.destroy();
    this.efhid01 = this.efhide02 = this.ef_hide_into_01 = null;
    this.checkPos?.recover();
    this.checkPos = this.sp = this.cfg = this.enterPointCfg = null;
  }

  private addEffect(name: string): Node3D | null {
    const effect = loader.getRes<Prefab>(prefabUrl(name))?.instantiate();
    if (!effect) return null;
    effect.active = false;
    this.gameMgr.mapMgr.curMap.scene3d.addChild3D(effect);
    const { position } = this.sp!.transform;
    position.y += 1;
    effect.transform.position = position;
    return effect;
  }

  private burst(effect: Node3D | null): void {
    if (!effect) return;
    effect.active = true;
    timer.once(BURST_MS, this, () => (effect.active = false));
  }
}

function viewOut({ Camera: pose }: HidePlace): Camera {
  const node = new Node3D('hideCamera');
  node.transform.position = new Vector3().fromArray(pose.position);
  node.transform.rotation = new Quaternion().fromArray(pose.rotation);
  node.transform.rotationEuler = turned(node.transform.rotationEuler, 180);
  return node.addComponent(Camera);
}

function turned(angles: Vector3, yaw: number): Vector3 {
  angles.y += yaw;
  return angles;
}
