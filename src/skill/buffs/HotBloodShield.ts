import { type Blow, strengthOf } from '../../world/skill/Blow.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { WornBuff } from './WornBuff.ts';

/** Buffs under which no shield works. */
const BREACHES = [BuffId.BrokenDefence, BuffId.BrokenShield, BuffId.DeathMark];

/** A shield that takes some damage instead of its holder. */
export class HotBloodShield extends WornBuff {
  override enter(): void {
    super.enter();
    this.targetEntity.attrSystem.setShieldvalue(Number(this.effects[0]?.effectValue1));
  }

  override replacesDamage(blow: Blow): boolean {
    const { attrSystem } = this.targetEntity;
    if (BREACHES.some(breach => attrSystem.hasBuff(breach))) return false;
    attrSystem.recvalueOnShield(strengthOf(blow));
    return true;
  }
}
