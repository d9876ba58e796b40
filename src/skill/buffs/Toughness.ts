import { type Blow, strengthOf } from '../../world/skill/Blow.ts';
import { WornBuff } from './WornBuff.ts';

/** Keeps blows from interrupting its holder, but not from taking health. Only crystals can still throw the holder back. */
export class Toughness extends WornBuff {
  override absorbs(blow: Blow): boolean {
    if (!blow.originEntity) return false;
    this.targetEntity.skillSystem.hurt(blow, strengthOf(blow));
    return true;
  }
}
