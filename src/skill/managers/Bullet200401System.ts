import { Missiles } from './Missiles.ts';

/** The cards and umbrella tips with which two bosses strike from afar. */
export class Bullet200401System extends Missiles {
  static readonly instance = new Bullet200401System();
}
