import { type Blow, strengthOf } from '../../world/skill/Blow.ts';
import { WornBuff } from './WornBuff.ts';

/**
 * Its holder still loses health through blows, but isn't interrupted by them. Only crystals can still throw it back.
 */
export class Toughness extends WornBuff {
  override absorbs(blow: Blow): boolean {
    if (!blow.originEntity) return false;
    this.targetEntity.skillSystem.hurt(blow, strengthOf(blow), 1);
    return true;
  }
}
