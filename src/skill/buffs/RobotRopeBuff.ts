import { isNear } from '../reach.ts';
import { BuffData } from '../../world/skill/BuffData.ts';
import { PULL_SPEED } from './BossRope.ts';

const LONGEST = 3;

/** Ties a boss to a robot that pulls it away, until the boss breaks free. */
export class RobotRopeBuff extends BuffData {
  override enter(): void {
    super.enter();
    const { stateSystem } = this.targetEntity;
    stateSystem.beTraction = true;
    stateSystem.pullSpeed = Number(this.effects[0]?.effectValue1) * PULL_SPEED;
  }

  override update(): void {
    if (!isNear(this.targetEntity, this.originEntity, LONGEST)) this.targetEntity.attrSystem.removeBuffById(this.cfg.id);
  }

  override exit(): void {
    super.exit();
    this.targetEntity.stateSystem.beTraction = false;
  }
}
