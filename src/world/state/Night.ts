/** What everybody is made to look at. Two may overlap. `dark`: it's getting black, and then the grail is shown. */
export type Shot = 'story' | 'hunter' | 'dark' | 'opening' | 'entrance' | 'grail' | 'gate';

/** Meanwhile nobody moves. */
const STILL: readonly Shot[] = ['opening', 'entrance', 'grail', 'gate'];

/**
 * How far the night has come. Maps show it, and nobody reads it off them. Each match has a new one, and what waits on it ends
 * with the match.
 */
export class Night {
  /** A shot that begins must end on every path: while one is on, the player can do nothing. */
  readonly shots = new Set<Shot>();
  /** The crystals can be seen, and filled. */
  hasCrystals = false;
  /** The hunter is among the others. */
  isHunterIn = false;
  /** All crystals are full: the gate's seal can be broken. */
  isGrailFull = false;
  gate: 'shut' | 'opening' | 'open' = 'shut';
  /** Few hiders are left, and crystals are kinder. */
  isEasy = false;
  /** It has lasted so long that AI hiders miss no crystal any more. */
  isLate = false;
  /** In the first night the sprint is taught late. */
  hasSprint = false;

  get isStill(): boolean {
    return this.shots.size > 0 && STILL.some(shot => this.shots.has(shot));
  }
}
