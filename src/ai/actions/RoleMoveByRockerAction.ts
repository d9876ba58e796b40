import { Vector3 } from '../../engine/math/Vector3.ts';
import type { HitResult } from '../../engine/physics/HitResult.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { MonsterAni, RoleAni } from '../../world/entity/clips.ts';
import { faceDirection, turnToward } from '../../world/entity/facing.ts';
import { stepLength } from '../../world/nav/steering.ts';
import { CollisionGroup, wallsAt } from '../../world/rays/CollisionGroup.ts';
import { castGround } from '../../world/rays/ground.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import type { KeyBoardInput } from '../../world/state/KeyBoardInput.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import type { Scenery } from '../../world/state/Scenery.ts';
import { BaseAction } from '../../world/tree/BaseAction.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';

const EYE_HEIGHT = 0.4;
const WALL_AHEAD = 0.4;
const WALL_BESIDE = 0.6;
/** Who is nearer to a wall than this is pushed off it by so much. */
const TOO_NEAR = 0.2;
const PUSH = 0.1;
/** The one boss without a clip for towing. */
const ROPELESS_BOSS = 2008;

const way = new Vector3();
const side = new Vector3();
const apart = new Vector3();
const normal = new Vector3();

/** The player's figure goes where the joystick points, as seen by the camera. It slides along walls and round others, and stays on the floor. */
export class RoleMoveByRockerAction extends BaseAction {
  private entity!: BaseRoleEntity;
  private keyBoardInput!: KeyBoardInput;
  private allEntities!: readonly BaseRoleEntity[];
  private mapMgr!: Scenery | null;
  /** Of the last step; negative is forward. */
  private moveSpeed = -0.07;
  /** Tows the player's boss. */
  private robotEntity: BaseRoleEntity | null = null;

  override activate(database: BTDatabase): void {
    super.activate(database);
    this.entity = database.getDataByName<BaseRoleEntity>(BTDataName.SelfEntity)!;
    this.keyBoardInput = database.getDataByName<KeyBoardInput>(BTDataName.KeyBoradInput)!;
    this.allEntities = database.getDataByName<BaseRoleEntity[]>(BTDataName.AllEntities) ?? [];
    this.mapMgr = database.getDataByName<Scenery>(BTDataName.MapMgr);
  }

  override enter(): void {
    this.robotEntity = (this.isBoss && this.mapMgr?.gameMgr.CallRobotCampEntities[0]) || null;
  }

  override execute(): BTStatus {
    const { stateSystem } = this.entity;
    stateSystem.isSneak = this.keyBoardInput.click_SneakBtn;
    stateSystem.isMove = !stateSystem.isSneak;
    this.playGait();
    this.face();
    const length = stepLength(this.moveSpeed * this.keyBoardInput.rockerPer);
    if (!this.goRoundOthers(length)) this.walk(this.addTow(length));
    return BTStatus.Running;
  }

  override exit(): void {
    this.entity.stateSystem.isMove = false;
  }

  private get isBoss(): boolean {
    return this.entity.roleData.type === RoleType.Boss;
  }

  private playGait(): void {
    const { entity } = this;
    const { isSneak, TractionOther } = entity.stateSystem;
    if (this.isBoss) {
      const rate = entity.getBossActAnimatorSpeed(this.moveSpeed, true);
      const isTowing = TractionOther && entity.roleData.cfg.id !== ROPELESS_BOSS;
      this.moveSpeed = entity.getSpeed();
      void entity.playAni(isTowing ? MonsterAni.walk_qianyin : MonsterAni.walk, true, 0, false, false, rate);
      return;
    }
    this.moveSpeed = entity.getSpeed();
    const rate = entity.getRoleActAnimatorSpeed(this.moveSpeed, isSneak);
    void entity.playAni(isSneak ? RoleAni.slip : RoleAni.run, true, 0, false, false, rate);
  }

  private face(): void {
    const { transform } = this.entity.sp;
    const angles = transform.rotationEuler;
    angles.y = this.keyBoardInput.rockerDeg + this.keyBoardInput.cameraRtY;
    transform.rotationEuler = angles;
    faceDirection(transform, way);
  }

  /** Round the first of those in the way who stands ahead, if there is room. True: that was this frame's step. */
  private goRoundOthers(length: number): boolean {
    const { transform } = this.entity.sp;
    for (const index of this.entity.overlapGroup) {
      const other = this.allEntities[index];
      if (!other) continue;
      apart.subVectors(transform.position, other.sp.transform.position).setY(0).normalize();
      const facing = -way.dot(apart);
      if (facing <= 0) continue;
      side.copy(apart).multiplyScalar(facing).add(way);
      if (!this.castWall(side, WALL_BESIDE).succeeded) this.stepOnFloor(side, length);
      return true;
    }
    return false;
  }

  /** Turns the boss to where the rope and its own feet take it. */
  private addTow(length: number): number {
    const { stateSystem, sp } = this.entity;
    if (!stateSystem.beTraction || !this.robotEntity) return length;
    const { sp: robot, roleData } = this.robotEntity;
    const pull = stepLength(-stateSystem.pullSpeed) * roleData.cfg.tractionRatio1;
    side.subVectors(robot.transform.position, sp.transform.position).normalize().multiplyScalar(pull).setY(0);
    way.multiplyScalar(length).add(side);
    const towed = way.length();
    way.normalize();
    turnToward(sp.transform, way.x, way.z);
    return towed;
  }

  private walk(length: number): void {
    const hit = this.castWall(way, WALL_AHEAD);
    if (hit.succeeded) this.slide(hit, length);
    else this.stepOnFloor(way, length);
  }

  /** Along the wall; the more squarely one runs into it, the slower. */
  private slide(hit: HitResult, length: number): void {
    const isTooNear = hit.point.distanceTo(PhysicsMgr.instance.ray.origin) < TOO_NEAR;
    normal.copy(hit.normal);
    if (isTooNear) this.entity.sp.transform.translate(apart.copy(normal).multiplyScalar(PUSH), false);
    side.copy(normal).multiplyScalar(-way.dot(normal)).add(way);
    const share = side.length();
    if (share > 0 && !this.castWall(side, WALL_BESIDE).succeeded) this.stepOnFloor(side, length * share);
  }

  private castWall(direction: Vector3, distance: number): HitResult {
    const { position } = this.entity.sp.transform;
    const { ray } = PhysicsMgr.instance;
    ray.origin.set(position.x, position.y + EYE_HEIGHT, position.z);
    ray.direction.copy(direction);
    return PhysicsMgr.instance.rayCastSync(CollisionGroup.AllWall, wallsAt(position.y), distance);
  }

  /** Toward the floor under the step's end. Where there is none, it stays. */
  private stepOnFloor(direction: Vector3, length: number): void {
    const { transform } = this.entity.sp;
    const { x, y, z } = transform.position;
    const reach = length / (direction.length() || 1);
    const hit = castGround(x + direction.x * reach, y + direction.y * reach, z + direction.z * reach);
    if (!hit.succeeded) return;
    side.subVectors(hit.point, transform.position).normalize().multiplyScalar(length);
    transform.translate(side as Vector3, false);
  }
}
