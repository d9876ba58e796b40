import { type Blow, strengthOf } from '../../world/skill/Blow.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { WornBuff } from './WornBuff.ts';

/** Under these no shield holds. */
const BREACHES = [BuffId.BrokenDefence, BuffId.BrokenShield, BuffId.DeathMark];

/** Takes some blows in its holder's place. */
export class HotBloodShield extends WornBuff {
  override enter(): void {
    super.enter();
    this.targetEntity.attrSystem.setShieldvalue(Number(this.effects[0]?.effectValue1));
  }

  override takes(blow: Blow): boolean {
    const { attrSystem } = this.targetEntity;
    if (BREACHES.some(breach => attrSystem.hasBuff(breach))) return false;
    attrSystem.recvalueOnShield(strengthOf(blow));
    return true;
  }
}
