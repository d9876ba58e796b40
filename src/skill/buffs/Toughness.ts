import { type Blow, strengthOf } from '../../world/skill/Blow.ts';
import { WornBuff } from './WornBuff.ts';

/** Blows hurt its holder, but don't interrupt it. Only a crystal still throws it back. */
export class Toughness extends WornBuff {
  override bears(blow: Blow): boolean {
    if (!blow.originEntity) return false;
    this.targetEntity.skillSystem.hurt(blow, strengthOf(blow), 1);
    return true;
  }
}
