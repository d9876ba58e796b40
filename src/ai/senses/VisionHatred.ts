import { Vector3 } from '../../engine/math/Vector3.ts';
import { UserData } from '../../services/UserData.ts';
import { RadToDeg } from '../../shell/numbers/values.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { RangeDetectUtil } from '../../world/rays/RangeDetectUtil.ts';
import { isWallBetween } from '../../world/rays/walls.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { headOf } from '../common/figures.ts';
import { type Observer, PerceptionBase, SenseRow } from './PerceptionBase.ts';

/** A ray is cast for targets that are at most this much higher or lower than the hunter, in metres. */
const GLANCE_HEIGHT = 3.5;
/** Targets are only seen if they're at most this much higher or lower than the hunter, in metres. */
const SIGHT_HEIGHT = 2;
const CAMERA_HEIGHT = 1.5;
/** The area in front of the hunter in which its blow hits: metres, metres, degrees. */
const BLOW = { distance: 0.9, height: 1, angle: 12 };
/** How long a hider sticks to its decision whether to flee from the player. */
const ESCAPE_MS = 5000;

const back = new Vector3();
const lens = new Vector3();
const ahead = new Vector3();
const line = new Vector3();

/**
 * A hunter's sight: the targets in a sector in front of it, without a wall in between. If the player is the hunter, the
 * camera's view counts.
 */
export class VisionHatred extends PerceptionBase {
  /** The angles between the hunter's forward direction and each target, in degrees. */
  readonly intersectionAngles: number[] = [];
  /** Whether each target is in the field of view, seen from above. */
  readonly targetInSectorView: boolean[] = [];
  /** Whether the last ray to each target was free of walls. */
  readonly targetInView: boolean[] = [];
  readonly targetInAttkCheckRange: boolean[] = [];
  private readonly _visionDis: number;
  /** The field of view to each side, in degrees. */
  private readonly _visionAngle: number;
  private readonly look = (target: BaseRoleEntity): void => this.onCheckTargetByRayCast(target);

  constructor(sys: Observer) {
    super(sys, SenseRow.Sight);
    const { entity } = sys;
    const { enmityTriggerDistance_normal_vision: distance, visionRange_angle: angle } = entity.roleData.cfg;
    const difficulty = distance > 1 ? this.difficulty() : undefined;
    this._visionDis = distance * (1 + (difficulty?.hatredDistanceChange_visual ?? 0));
    this._visionAngle = (angle * (1 + (difficulty?.hatredAngleChange_visual ?? 0))) / 2;
    this.isflaw = this._visionDis <= 1;
    entity.setEyePixelLineSp(this._visionDis, this._visionAngle);
  }

  updateItem(index: number): void {
    this.isperceive = false;
    this.updateRange(index);
    if (this.isDulled(index)) return;
    const { entity, targets, disToTargets } = this._sys;
    const target = targets[index]!;
    if (entity.attrSystem.hasBuff(BuffId.Blinded)) return this.damping(0, index);
    const isVeiled = target.stateSystem.is30104 || target.attrSystem.isvisible;
    if (!isVeiled && this.targetInSectorView[index] && this.targetInView[index]) {
      this.isperceive = true;
      this.feed(index, this.valueAt(disToTargets[index]!));
    } else {
      this.fade(index);
    }
    if (entity.isMainRole) this.isperceive = this.isVisionView(index, entity, target);
  }

  /**
   * Updates whether the target is in the sector, and if so, requests a ray to it. Rays are spread over several frames.
   */
  updateRange(index: number): void {
    const { entity, targets, disToTargets, heightDiffAbs } = this._sys;
    const target = targets[index]!;
    const { transform } = entity.sp;
    const angle = RangeDetectUtil.getVectorAngle(transform.getForward(back), transform.position, headOf(target));
    this.intersectionAngles[index] = angle;
    const isInSector = this.isInSector(index, GLANCE_HEIGHT);
    this.targetInSectorView[index] = isInSector;
    if (isInSector) entity.visionSystem?.addOrders(entity, target, this.look);
    else this.targetInView[index] = false;
    const isBefore = angle <= BLOW.angle || UserData.instance.isnoviciate;
    this.targetInAttkCheckRange[index] = isBefore && disToTargets[index]! <= BLOW.distance && heightDiffAbs[index]! < BLOW.height;
  }

  /** Casts a requested ray. Both figures may have moved since the request. */
  onCheckTargetByRayCast(target: BaseRoleEntity): void {
    this.targetInView[target._index] = this.isInSector(target._index, SIGHT_HEIGHT) && !isWallBetween(headOf(this._sys.entity), headOf(target));
  }

  private isInSector(index: number, height: number): boolean {
    const { disToTargets, heightDiffAbs } = this._sys;
    return disToTargets[index]! <= this._visionDis && this.intersectionAngles[index]! <= this._visionAngle && heightDiffAbs[index]! < height;
  }

  private isVisionView(index: number, observer: BaseRoleEntity, target: BaseRoleEntity): boolean {
    const isSeen = this.isBeforeCamera(index, observer, target);
    if (target.changeEscape) {
      target.willEscape = isSeen;
      target.setEscape(ESCAPE_MS);
    }
    return isSeen;
  }

  private isBeforeCamera(index: number, observer: BaseRoleEntity, target: BaseRoleEntity): boolean {
    const camera = observer.stateSystem.gameMgr.mapMgr.camera?.owner.transform;
    const { disToTargets, heightDiffAbs } = this._sys;
    if (!camera || disToTargets[index]! > this._visionDis || heightDiffAbs[index]! >= CAMERA_HEIGHT) return false;
    lens.copy(camera.position);
    camera.getForward(ahead).setY(0);
    line.subVectors(target.sp.transform.position, lens).setY(0);
    if (RadToDeg(ahead.angleTo(line)) > this._visionAngle) return false;
    return !PhysicsMgr.instance.rayCastFromTo(headOf(target), lens, CollisionGroup.AllWall, CollisionGroup.Default).succeeded;
  }
}
