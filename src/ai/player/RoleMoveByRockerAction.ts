import { Vector3 } from '../../engine/math/Vector3.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { MonsterAni, RoleAni } from '../../world/entity/clips.ts';
import { faceDirection, turnToward } from '../../world/entity/facing.ts';
import { stepAlong, stepRound } from '../../world/nav/freeStep.ts';
import { pullToward, stepLength } from '../../world/nav/steering.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { turnByRocker } from './turnByRocker.ts';

/** The only boss without an animation for towing. */
const ROPELESS_BOSS = 2008;

const way = new Vector3();

/**
 * Moves the player's figure in the direction of the joystick, relative to the camera. The figure slides along walls and
 * around others, and stays on the floor.
 */
export class RoleMoveByRockerAction extends BaseRoleAction {
  private readonly input = this.slot(BTDataName.KeyBoradInput);
  /** The speed of the last step. Negative values mean forwards. */
  private moveSpeed = -0.07;
  /** The robot that tows the player's boss. */
  private robotEntity: BaseRoleEntity | null = null;

  override enter(): void {
    this.robotEntity = (this.isBoss && this.match.CallRobotCampEntities[0]) || null;
  }

  override execute(): BTStatus {
    const { click_SneakBtn, rockerPer } = this.input.value!;
    const { entity } = this;
    entity.stateSystem.isSneak = click_SneakBtn;
    entity.stateSystem.isMove = !click_SneakBtn;
    this.playGait();
    turnByRocker(entity, this.input.value!);
    faceDirection(entity.sp.transform, way);
    const length = stepLength(this.moveSpeed * rockerPer);
    if (!stepRound(entity, this.match.allEntities, way, length)) stepAlong(entity, way, this.addTow(length));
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
      entity.playAni(isTowing ? MonsterAni.walk_qianyin : MonsterAni.walk, { speed: rate });
      return;
    }
    this.moveSpeed = entity.getSpeed();
    const rate = entity.getRoleActAnimatorSpeed(this.moveSpeed, isSneak);
    entity.playAni(isSneak ? RoleAni.slip : RoleAni.run, { speed: rate });
  }

  /** Adds the pull of the robot's rope to `way`, and returns the new length of the step. */
  private addTow(length: number): number {
    const { stateSystem, sp } = this.entity;
    if (!stateSystem.beTraction || !this.robotEntity) return length;
    way.multiplyScalar(length).add(pullToward(this.entity, this.robotEntity));
    const towed = way.length();
    way.normalize();
    turnToward(sp.transform, way.x, way.z);
    return towed;
  }
}
