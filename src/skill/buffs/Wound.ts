import { PASSES_DEFENCE } from '../../world/skill/AttrSystem.ts';
import { type Blow, strengthOf } from '../../world/skill/Blow.ts';
import { WornBuff } from './WornBuff.ts';

/** The damage effect of a cut, which doesn't hurt a wounded hider again. */
const CUT = 20101;

/** Blows on a wounded hider ignore its defence. They only take health and have no other effects. */
export class Wound extends WornBuff {
  override replacesDamage(blow: Blow): boolean {
    const effects = blow.effectCfgs.filter(({ id }) => id !== CUT);
    this.targetEntity.skillSystem.hurt(blow, strengthOf(blow, effects), PASSES_DEFENCE);
    return true;
  }
}
