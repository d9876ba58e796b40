import type { SkillRow } from '../../services/config/rows/skills.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import { castWall } from '../../world/rays/walls.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { Bullet200401System } from '../managers/Bullet200401System.ts';
import { playSound, stopRobot } from '../reach.ts';
import { Slide } from '../Slide.ts';
import { SkillRelease } from './SkillRelease.ts';

const RECOVERY_MS = 300;
/** The distance that its lunge keeps from walls. */
const ELBOW_ROOM = 0.95;

const way = new Vector3();

/** Makes a boss shoot three bullets side by side. It can repeat that immediately. */
export class BulletAttack extends SkillRelease {
  private readonly lunge = new Slide();

  protected override release(row: SkillRow): void {
    this.startLunge(row);
    playSound(this.entity, row.attackSound, row.attackSoundDelayTime);
    this.takeSteps(
      [row.attackForwardTime, this.swing],
      [row.operantTime, this.shoot],
      [row.skillActionTime - row.operantTime + RECOVERY_MS, this.finish],
    );
  }

  override execute(): BTStatus {
    this.lunge.update(this.entity, this.match.allEntities);
    return BTStatus.Running;
  }

  private startLunge({ skillSlidingDistance: length, skillSlidingTime: frames }: SkillRow): void {
    const { transform } = this.entity.sp;
    const wall = castWall(transform.position, faceDirection(transform, way), length + 0.5, 0.2);
    this.lunge.start(way, wall.succeeded ? wall.point.distanceTo(transform.position) - ELBOW_ROOM : length, length / frames, frames);
  }

  private swing(): void {
    this.entity.playAniByName(this.skill.skillCfg.skillAction);
    this.entity.gameInfo.attkNum++;
  }

  private shoot(): void {
    const { releaseEffect, tiggerAngle, skillActionTime } = this.skill.skillCfg;
    this.releaseEffect.hang(this.mapMgr, releaseEffect, this.entity.sp, { ms: skillActionTime });
    stopRobot(this.skill);
    for (const turn of [0, tiggerAngle / 2, -tiggerAngle / 2]) Bullet200401System.instance.shoot(this.skill, turn);
  }
}
