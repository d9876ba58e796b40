import { Vector3 } from '../../engine/math/Vector3.ts';
import { AndroidMgr } from '../../services/AndroidMgr.ts';
import type { SkillRow } from '../../services/config/rows/skills.ts';
import { GameAction } from '../../services/UmengData.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { MonsterAni } from '../../world/entity/clips.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import { castWall, isBlowStopped } from '../../world/rays/walls.ts';
import { SkillKind } from '../../world/skill/SkillSystem.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { isInSector, isOnLevel, playSound, stopRobot } from '../reach.ts';
import { Slide } from '../Slide.ts';
import { SkillRelease } from './SkillRelease.ts';

/** The maximum length of a lunge in frames. */
const LUNGE_FRAMES = 76;
const RECOVERY_MS = 100;
/** The pause after a blow that hit nobody. */
const MISSED_MS = 200;

const way = new Vector3();
const behind = new Vector3();

/**
 * The normal attack of hunters, minions and puppets: a lunge and a blow at the hiders in front. After a hit they gloat.
 */
export class NormalAttack extends SkillRelease {
  private readonly lunge = new Slide();
  private hasHit = false;

  protected override release(row: SkillRow): void {
    this.hasHit = false;
    this.startLunge(row);
    playSound(this.entity, row.attackSound, row.attackSoundDelayTime);
    // The tutorial's blows have no cooldown.
    this.entity.skillSystem.setSkillTime(this.match.isPattern(PatternType.Guide) ? 1 : row.cdTime, SkillKind.Attack);
    this.takeSteps(
      [row.attackForwardTime, this.swing],
      [row.operantTime, this.strike],
      [row.skillActionTime - row.operantTime + RECOVERY_MS, this.relax],
    );
  }

  override execute(): BTStatus {
    this.lunge.update(this.entity, this.match.allEntities);
    return BTStatus.Running;
  }

  /** Starts the lunge, unless a wall is too close. */
  private startLunge({ skillSlidingDistance: length, skillSlidingTime: frames }: SkillRow): void {
    const { transform } = this.entity.sp;
    faceDirection(transform, way);
    behind.copy(way).multiplyScalar(-0.3).add(transform.position);
    const isFree = length > 0 && !castWall(behind, way, length + 0.2, 0.2).succeeded;
    this.lunge.start(way, isFree ? length : 0, length / frames, LUNGE_FRAMES);
  }

  private swing(): void {
    const { entity, skill } = this;
    const { skillAction, releaseEffect, skillActionTime } = skill.skillCfg;
    entity.playAniByName(skillAction);
    this.releaseEffect.hang(this.mapMgr, releaseEffect, entity.sp, { ms: skillActionTime });
    entity.gameInfo.attkNum++;
  }

  private strike(): void {
    const { entity, skill } = this;
    const reached = this.hiders.filter(hider => hider.stateSystem.canBeAttack() && isOnLevel(entity, hider) && isInSector(entity, skill.skillCfg, hider));
    for (const hider of reached) if (!isBlowStopped(entity.sp.transform.position, hider.sp.transform.position)) this.hit(hider);
    if (!this.match.isPattern(PatternType.Guide)) {
      stopRobot(skill, this.match.CallRobotCampEntities.find(robot => !robot.isPause && isInSector(entity, skill.skillCfg, robot)));
    }
    // Also counts a blow against the wall in front of a hider.
    this.tell(GameAction.Attacked, reached.length > 0 ? 1 : 0);
  }

  private hit(hider: BaseRoleEntity): void {
    const { entity, skill } = this;
    this.hasHit = true;
    playSound(hider, skill.skillCfg.hitSound);
    if (hider.stateSystem.isControlMachine) entity.gameInfo.stopCrystalNum++;
    if (this.isMainRole()) AndroidMgr.showInsertAd('zbzcp', '攻击成功', '攻击成功', 'game_zbz', 2004);
    hider.skillSystem.beAttack(skill.clone());
  }

  private relax(): void {
    const { entity, hasHit } = this;
    const { latterSound, latterSoundDelayTime, complementaryAction, attackbackTime } = this.skill.skillCfg;
    if (hasHit) {
      playSound(entity, latterSound, latterSoundDelayTime);
      entity.playAniByName(entity.roleData.type === RoleType.Puppet ? complementaryAction : MonsterAni.taunt.name, { restart: true });
    }
    this.after(hasHit ? attackbackTime : MISSED_MS, this.finish);
  }
}
