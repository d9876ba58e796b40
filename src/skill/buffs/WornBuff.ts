import { BuffData } from '../../world/skill/BuffData.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { HeldEffect } from '../HeldEffect.ts';

/** The heights of effects above the feet, in metres, by buff. By default 0. */
const HEIGHTS: Readonly<Record<number, number>> = { [BuffId.SlowedByRain]: 0.7, [BuffId.DeathMark]: -0.7 };
/** The durations of effects that end before their buff, in milliseconds. */
const MOMENTS: Readonly<Record<number, number>> = {
  [BuffId.RobotHelp]: 2000,
  [BuffId.Cloaked]: 2000,
  [BuffId.Calm]: 2600,
  [BuffId.Reasoning]: 2400,
  [BuffId.CrystalMastery]: 2200,
  [BuffId.WinterCalled]: 2400,
};
/** The `buffType`s that change the speed. */
const SPEED_KINDS = [106, 119, 250];
/** The `buffType` whose amount is the second value of its effect instead of the first. */
const SECOND_VALUE = 250;

/** A buff that shows its row's effect on its holder, and changes the holder's speed if it's one of `SPEED_KINDS`. */
export class WornBuff extends BuffData {
  private readonly body = new HeldEffect();

  override enter(): void {
    super.enter();
    this.body.hang(this.map, this.cfg.specialEffects, this.targetEntity.sp, { above: HEIGHTS[this.cfg.id], ms: MOMENTS[this.cfg.id] });
    this.targetEntity.attrSystem.speedPer += this.speed;
  }

  override exit(): void {
    super.exit();
    this.body.end();
    this.targetEntity.attrSystem.speedPer -= this.speed;
  }

  private get speed(): number {
    const { buffType } = this.cfg;
    const [effect] = SPEED_KINDS.includes(buffType) ? this.effects : [];
    return effect ? Number(buffType === SECOND_VALUE ? effect.effectValue2 : effect.effectValue1) : 0;
  }
}
