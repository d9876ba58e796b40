import { Vector3 } from '../../engine/math/Vector3.ts';
import { clock } from '../../engine/time/clock.ts';
import type { SkillRow } from '../../services/config/rows/skills.ts';
import { platform } from '../../shell/platform/platform.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { RoleAni, type ClipDef } from '../../world/entity/clips.ts';
import { faceDirection, turnToward } from '../../world/entity/facing.ts';
import { castWall } from '../../world/rays/walls.ts';
import { BaseRoleAction } from '../../world/tree/BaseRoleAction.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { Slide } from '../Slide.ts';

const TURN = 0.1;
const BREAST = 0.8;
const EFFECT_MS = 3000;

const spot = new Vector3();

/**
 * The reaction of a hider to a blow: it flinches, and slides in the direction in which the attacker looks. It lasts as
 * long as the skill's row says.
 */
export class KnockBack extends BaseRoleAction {
  protected readonly clip: ClipDef = RoleAni.hit1;
  private readonly slide = new Slide();
  private readonly way = new Vector3();
  private isThrown = false;

  override enter(): void {
    const { entity } = this;
    if (this.isMainRole()) platform().vibrateLong();
    entity.stateSystem.beAttackMove = true;
    entity.playAni(this.clip, { restart: true });

    const { originEntity, skillCfg } = entity.skillSystem.lastBeAttkSkill!;
    this.startSlide(originEntity, skillCfg);
    if (originEntity) this.showHit(originEntity, skillCfg.hitEffect);
  }

  override execute(): BTStatus {
    const { entity, way } = this;
    if (this.isThrown) turnToward(entity.sp.transform, way.x, way.z, TURN);
    this.slide.update(entity, this.match.allEntities);
    return BTStatus.Running;
  }

  override exit(): void {
    const { stateSystem } = this.entity;
    stateSystem.beAttackMove = false;
    stateSystem.reactedUntil = clock.currTimer;
  }

  private startSlide(attacker: BaseRoleEntity | null, { hitlSlidingDistance: length, hitlSlidingTime: frames }: SkillRow): void {
    const { way } = this;
    const { transform } = this.entity.sp;
    // A blow without an attacker comes from a crystal, which throws the hider backwards.
    if (attacker) faceDirection(attacker.sp.transform, way);
    else transform.getForward(way);
    way.setY(0).normalize();
    this.isThrown = frames > 0;
    const hasRoom = !castWall(transform.position, way, 0.6, 0.4).succeeded;
    this.slide.start(way, hasRoom ? length : 0, length / frames, (frames - 1) * 2);
  }

  private showHit(attacker: BaseRoleEntity, effect: string): void {
    const { position } = this.entity.sp.transform;
    spot.subVectors(attacker.sp.transform.position, position).normalize().multiplyScalar(0.2).add(position).y += BREAST;
    this.mapMgr.showEffectForTimeByName(effect, spot, EFFECT_MS);
  }
}
