import { RoleAni } from '../../world/entity/clips.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { TagAlongAction } from '../common/TagAlongAction.ts';

/** Makes a hider on a puppet string follow the boss that pulls it. */
export class Buff20502FollowAction extends TagAlongAction {
  protected readonly stopAt = 2.5;
  protected readonly lookFrom = 1.8;
  private readonly caster = this.slot(BTDataName.BeControlByTarget);

  protected findLeader() {
    return this.caster.value;
  }

  protected playGait(speed: number): void {
    const { entity } = this;
    entity.playAni(RoleAni.puppet_walk, { speed: entity.getBossActAnimatorSpeed(speed, true) });
  }
}
