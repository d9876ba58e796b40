/** What everybody is made to look at. Two may overlap. */
export type Shot = 'story' | 'opening' | 'entrance' | 'hunter' | 'grail' | 'gate';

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
  /** In the first night the sprint is taught late. */
  hasSprint = false;
}
