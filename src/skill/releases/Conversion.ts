import { Vector3 } from '../../engine/math/Vector3.ts';
import type { SkillRow } from '../../services/config/rows/skills.ts';
import { GameAction } from '../../services/UmengData.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { faceDirection, turnTo } from '../../world/entity/facing.ts';
import { castGround } from '../../world/rays/ground.ts';
import { castWall } from '../../world/rays/walls.ts';
import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { bulletOf } from '../managers/LeftThings.ts';
import { TrapTransMgr } from '../managers/TrapTransMgr.ts';
import { isNear, playSound } from '../reach.ts';
import { SkillRelease } from './SkillRelease.ts';

const TURN = 0.2;
/** The distance of the circle's centre from a wall ahead. */
const BEFORE_WALL = 0.5;
/** A player's boss also turns to fallen hiders outside its circle if they're within this distance. In metres. */
const AT_HAND = 5;

const way = new Vector3();

/**
 * Makes a boss create the circle in which fallen hiders are converted. That also happens if the leaf is interrupted.
 */
export class Conversion extends SkillRelease {
  protected override readonly endsWithLeaf = false;
  private readonly victim = this.slot(BTDataName.fallTarget);

  protected override release(row: SkillRow): void {
    this.tell(GameAction.Converted);
    this.entity.playAniByName(row.skillAction);
    this.entity.skillSystem.setSkillTime(row.cdTime, SkillKind.Conversion);
    this.after(row.operantTime, this.drawCircle);
    this.after(row.skillActionTime, this.finish);
  }

  override execute(): BTStatus {
    const victim = this.victim.value ?? this.aimedAt();
    if (victim?.stateSystem.isFall) turnTo(this.entity.sp.transform, victim.sp.transform.position, TURN);
    return BTStatus.Running;
  }

  /**
   * The fallen hider to which a player's boss turns, because its circle could miss a hider behind it. If there are several,
   * it's the one that is closest to where the circle would lie now, so that the boss doesn't turn away from the one it faces.
   */
  private aimedAt(): BaseRoleEntity | undefined {
    const { entity, goal } = this;
    const { bulletFanRadius } = bulletOf(this.skill);
    const away = ({ sp }: BaseRoleEntity) => sp.transform.position.distanceTo(goal);
    const fallen = this.hiders.filter(hider => hider.stateSystem.isDown && (away(hider) < bulletFanRadius || isNear(entity, hider, AT_HAND)));
    return fallen.sort((a, b) => away(a) - away(b))[0];
  }

  /** Where the circle lies if no wall is in the way. */
  private get goal(): Vector3 {
    const [x = 0, y = 0, z = 0] = bulletOf(this.skill).bulletMountPointPos;
    return Utils3D.TransformPoint(this.entity.sp.transform, new Vector3(x, y, z));
  }

  private drawCircle(): void {
    playSound(this.entity, 'skillAssimilate');
    const { transform } = this.entity.sp;
    const place = this.goal;
    const wall = castWall(transform.position, way.subVectors(place, transform.position), place.distanceTo(transform.position), 0.2);
    if (wall.succeeded) {
      const room = Math.max(0, wall.point.distanceTo(transform.position) - BEFORE_WALL);
      place.copy(faceDirection(transform, way)).multiplyScalar(room).add(transform.position);
    }
    // On stairs the floor there can be more than two metres higher or lower than the boss.
    const floor = castGround(place.x, place.y + 0.5, place.z, 5);
    if (floor.succeeded) place.copy(floor.point);
    TrapTransMgr.instance.CreateInfo(this.mapMgr.showEffect('xihun_ef', place), this.skill);
  }
}
