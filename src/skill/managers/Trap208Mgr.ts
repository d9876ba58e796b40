import { BuffId } from '../../world/skill/BuffId.ts';
import { Missiles } from './Missiles.ts';

/**
 * A gaze that marks the first hider in its way: the next blow kills that hider. It flies through hiders who are already
 * marked.
 */
export class Trap208Mgr extends Missiles {
  static readonly instance = new Trap208Mgr();
  protected override readonly mark = BuffId.DeathMark;
}
