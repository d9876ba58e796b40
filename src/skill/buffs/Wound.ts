import { type Blow, strengthOf } from '../../world/skill/Blow.ts';
import { WornBuff } from './WornBuff.ts';

/** The effect with which a cut itself hurts: none cuts into a wound. */
const CUT = 20101;
const PASSES_DEFENCE = 2;

/** Where he has been cut, blows hurt as if he had no defence, and do nothing else. */
export class Wound extends WornBuff {
  override takes(blow: Blow): boolean {
    const effects = blow.effectCfgs.filter(({ id }) => id !== CUT);
    this.targetEntity.skillSystem.hurt(blow, strengthOf(blow, effects), PASSES_DEFENCE);
    return true;
  }
}
