import { Vector3 } from '../../../engine/math/Vector3.ts';
import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { RobotAni } from '../../../world/entity/clips.ts';
import { BTDataName } from '../../../world/tree/BTDataName.ts';
import { OwnSkill } from './OwnSkill.ts';

const WAKE_MS = 100;
/** The time for which its user stands still after the robot has appeared. */
const REST_MS = 500;

/** Calls a robot that runs after the boss and pulls it away. */
export class RobotCall extends OwnSkill {
  protected override busyMs({ operantTime }: SkillRow): number {
    return operantTime + REST_MS;
  }

  protected override work(row: SkillRow): boolean {
    const [robot] = this.match.CallRobotCampEntities;
    if (!robot) return false;
    const { transform } = this.entity.sp;
    robot.sp.transform.position = transform.position;
    robot.sp.transform.rotationEuler = new Vector3(0, transform.rotationEuler.y - 180, 0);
    robot.sp.active = true;
    robot.stateSystem.isDead = false;
    robot.checkOb = true;
    robot.setPause(false);
    const { database } = robot.bttree;
    database.setData(BTDataName.RobotFollowBoss, null);
    database.setData(BTDataName.SelSkill, null);
    robot.bttree.reset();
    this.after(WAKE_MS, () => robot.playAni(RobotAni.run));
    return super.work(row);
  }
}
