import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { HeldEffect } from '../HeldEffect.ts';
import { WornBuff } from './WornBuff.ts';

const HIT_MS = 2000;

/** The effect of an artifact on a monster. The buff has the same id as the skill. */
export class Struck extends WornBuff {
  private readonly hit = new HeldEffect();

  override enter(): void {
    super.enter();
    const { id } = this.cfg;
    this.hit.hang(this.map, ConfigMgr.instance.getSkillHitEffectNameById(id), this.targetEntity.sp, { above: id === BuffId.Deafened ? 0 : 1, ms: HIT_MS });
  }

  override exit(): void {
    super.exit();
    this.hit.end();
  }
}
