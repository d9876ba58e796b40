import { BuffId } from '../../world/skill/BuffId.ts';
import { Missiles } from './Missiles.ts';

/**
 * A gaze that flies through hiders and marks them: the next blow kills them. It has no effect on hiders that are
 * already marked.
 */
export class Trap208Mgr extends Missiles {
  static readonly instance = new Trap208Mgr();
  protected override readonly mark = BuffId.DeathMark;
}
