import { GiftSkill } from './GiftSkill.ts';

const PERCEIVED = 20202;

/** The boss knows where every hider is, wherever he hides. */
export class Perception extends GiftSkill {
  protected override readonly effectHeight = 2.8;
  protected override readonly restMs = 100;

  protected override work(): void {
    for (const hider of this.hiders) if (hider.stateSystem.canAddBuff(PERCEIVED)) hider.skillSystem.beAttack(this.skill.clone());
  }
}
