import type { Vector3 } from '../../engine/math/Vector3.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { GiftSkill } from './GiftSkill.ts';

const ABOVE_HEAD = 2.8;

/** Reveals all hiders to the boss, wherever they are. */
export class Perception extends GiftSkill {
  protected override readonly restMs = 100;

  protected override placeEffect(out: Vector3): void {
    super.placeEffect(out);
    out.y += ABOVE_HEAD;
  }

  protected override work(): void {
    for (const hider of this.hiders) if (hider.stateSystem.canAddBuff(BuffId.Perceived)) hider.skillSystem.beAttack(this.skill.clone());
  }
}
