import { Vector3 } from '../../../engine/math/Vector3.ts';
import { FRAME_MS } from '../../../engine/time/frames.ts';
import { ConfigMgr } from '../../../services/config/ConfigMgr.ts';
import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { bodyMesh } from '../../../world/entity/bodyMesh.ts';
import { turnToward } from '../../../world/entity/facing.ts';
import { BTStatus } from '../../../world/tree/BTStatus.ts';
import { HeldEffect } from '../../HeldEffect.ts';
import { Slide } from '../../Slide.ts';
import { viewDirection } from '../viewDirection.ts';
import { ItemRelease } from './ItemRelease.ts';

const BEFORE_WALL = 0.5;
const EFFECT_MS = 2000;

/** Dashes in the direction in which the player looks, at most to the next wall. */
export class LightningDagger extends ItemRelease {
  private readonly dash = new Slide();
  private readonly arrival = new HeldEffect();
  private readonly start = new Vector3();

  protected override release(row: SkillRow): void {
    super.release(row);
    const { entity } = this;
    const [length, ms] = this.reach;
    const way = viewDirection(entity);
    this.start.copy(entity.sp.transform.position);
    entity.stateSystem.beAttackMove = true;
    turnToward(entity.sp.transform, way.x, way.z);
    const frames = ms / FRAME_MS;
    this.dash.start(way, length, length / frames, frames, BEFORE_WALL);
  }

  override execute(): BTStatus {
    this.dash.update(this.entity, this.match.allEntities);
    if (this.isMainRole() && this.hasWorked && this.entity.stateSystem.canBreakSkillBehavior()) this.finish();
    return BTStatus.Running;
  }

  override exit(): void {
    super.exit();
    this.showBody(true);
    this.entity.stateSystem.beAttackMove = false;
  }

  protected override work(): void {
    const { entity, skill } = this;
    this.showBody(false);
    const { buffStartEffect } = this.buff;
    this.mapMgr.showEffectForTimeByName(buffStartEffect, this.start, EFFECT_MS, entity.sp.transform.rotationEuler);
    entity.skillSystem.beAttack(skill.clone());
    this.after(this.reach[1], this.arrive);
  }

  private arrive(): void {
    this.showBody(true);
    this.arrival.hang(this.mapMgr, this.buff.buffEndEffect, this.entity.sp, { ms: EFFECT_MS });
    this.finish();
  }

  private get buff() {
    return this.skill.buffCfgs[0]!.cfg;
  }

  /** The dash's distance in metres, and its duration in milliseconds. */
  private get reach(): [length: number, ms: number] {
    const effect = ConfigMgr.instance.getEffectCfgById(this.buff.createEffectID[0]!)!;
    return [Number(effect.effectValue1), Number(effect.effectValue2)];
  }

  private showBody(isShown: boolean): void {
    const mesh = bodyMesh(this.entity.sp);
    if (mesh) mesh.owner.active = isShown;
  }
}
