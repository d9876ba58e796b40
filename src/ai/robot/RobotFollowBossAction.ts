import { RobotAni } from '../../world/entity/clips.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { TagAlongAction } from '../common/TagAlongAction.ts';

/** Makes a robot run after its hunter. */
export class RobotFollowBossAction extends TagAlongAction {
  protected readonly stopAt = 2;
  protected readonly lookFrom = 1;
  private readonly followed = this.slot(BTDataName.RobotFollowBoss);

  protected findLeader() {
    return this.followed.value;
  }

  protected playGait(speed: number): void {
    const { entity } = this;
    entity.playAni(RobotAni.run, { speed: entity.getRoleActAnimatorSpeed(speed, true) });
  }
}
