import { BuffData } from '../../world/skill/BuffData.ts';
import { HeldEffect } from '../HeldEffect.ts';

const TRAIL_MS = 100;

/** Shows a flash round its holder during the dash. The flash outlives the buff, which ends at once. */
export class DaggerTrail extends BuffData {
  override enter(): void {
    super.enter();
    new HeldEffect().hang(this.map, this.cfg.specialEffects, this.targetEntity.sp, { above: 1, ms: TRAIL_MS });
  }
}
