import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { LeftThings, type LeftThing } from './LeftThings.ts';

/** Clouds in which hunters neither see nor hear anybody. */
export class Trap30104System extends LeftThings {
  static readonly instance = new Trap30104System();

  protected override act(): void {
    this.coverHiders();
  }

  protected override remove(cloud: LeftThing): void {
    super.remove(cloud);
    this.coverHiders();
  }

  private coverHiders(): void {
    for (const hider of this.hiders) {
      const isCovered = this.things.some(cloud => isIn(cloud, hider));
      hider.stateSystem.is30104 = isCovered;
      hider.stateSystem.is30105 = isCovered || hider.attrSystem.hasBuff(BuffId.SneakPotion);
    }
  }
}

const isIn = ({ Model, bullet }: LeftThing, { sp }: BaseRoleEntity) =>
  sp.transform.position.distanceTo(Model.transform.position) < bullet.bulletFanRadius;
