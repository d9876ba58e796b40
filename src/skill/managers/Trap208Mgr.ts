import { BuffId } from '../../world/skill/BuffId.ts';
import { Missiles } from './Missiles.ts';

/** A gaze that marks the hiders that it meets: the next blow kills them. It passes those that are marked already. */
export class Trap208Mgr extends Missiles {
  static readonly instance = new Trap208Mgr();
  protected override readonly mark = BuffId.DeathMark;
}
