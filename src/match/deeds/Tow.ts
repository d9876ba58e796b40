import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { Control } from '../controls.ts';
import { coolMsOf } from './coolMsOf.ts';
import { SkillDeed } from './SkillDeed.ts';

/** The squared distance at which a hider can be towed. */
const REACH = 9;

/** Tows a fallen hider nearby. */
export class Tow extends SkillDeed {
  readonly button = 'traction_btn';
  readonly control: Control = 'offers';
  protected readonly coolMs = coolMsOf(this.player.skillSystem.tractionskills[0]?.skillCfg.id);

  override isPossible(): boolean {
    return this.match.hiderEntities.some(hider => this.canBeTowed(hider));
  }

  private canBeTowed({ sp, stateSystem: { isDown, isBeTreat } }: BaseRoleEntity): boolean {
    return isDown && !isBeTreat && sp.transform.position.distanceToSquared(this.player.sp.transform.position) < REACH;
  }

  do(): boolean {
    return this.release(() => this.player.skillSystem.getTractionSkill());
  }
}
