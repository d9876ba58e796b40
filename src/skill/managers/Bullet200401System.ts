import { stopRobot } from '../reach.ts';
import type { LeftThing } from './LeftThings.ts';
import { Missiles } from './Missiles.ts';

/**
 * Thrown cards and umbrella tips, the distance attacks of two bosses. Like every blow of a boss, they stop a robot for
 * good.
 */
export class Bullet200401System extends Missiles {
  static readonly instance = new Bullet200401System();
  /** A hit has no sound of its own, because the victim already cries out. */
  protected override readonly isHeard = false;

  protected override act(bullet: LeftThing): void {
    const robot = this.match.CallRobotCampEntities.find(each => !each.isPause && this.touches(bullet, each));
    if (!robot) return super.act(bullet);
    this.remove(bullet);
    stopRobot(bullet.skill, robot);
  }
}
