import { BuffId } from '../../world/skill/BuffId.ts';
import { Missiles } from './Missiles.ts';

/** A gaze that marks whom it meets: the next blow is his last. Whoever is marked already, it passes. */
export class Trap208Mgr extends Missiles {
  static readonly instance = new Trap208Mgr();
  protected override readonly mark = BuffId.DeathMark;
}
