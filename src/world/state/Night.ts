/**
 * Cutscenes and story moments, during which the player's controls are limited. Two may overlap. `dark`: the screen turns
 * black before the grail is shown.
 */
export type Shot = 'story' | 'hunter' | 'dark' | 'opening' | 'entrance' | 'grail' | 'gate';

/** All figures stand still during these. */
const STILL: readonly Shot[] = ['opening', 'entrance', 'grail', 'gate'];

/** The progress of the match. Maps only display it; rules read it here, never from the map. Each match has a new object. */
export class Night {
  /** Those that are on now. Each one must be deleted on every path, because the player's controls stay limited until then. */
  readonly shots = new Set<Shot>();
  /** The crystals can be seen, and filled. */
  hasCrystals = false;
  /** The hunter has entered the match. */
  isHunterIn = false;
  /** All crystals are full, so the grail can open the gate. */
  isGrailFull = false;
  gate: 'shut' | 'opening' | 'open' = 'shut';
  /** Few hiders are left, so crystals are easier to fill. */
  isEasy = false;
  /** The match has lasted so long that AI hiders no longer miss at crystals. */
  isLate = false;
  /** Whether the player has the sprint yet. It's only false in the first part of the tutorial. */
  hasSprint = false;

  get isStill(): boolean {
    return this.shots.size > 0 && STILL.some(shot => this.shots.has(shot));
  }
}
