/**
 * Cutscenes and story moments, during which the player's controls are limited. Two may overlap. `dark`: the screen turns
 * black before the grail is shown.
 */
export type Shot = 'story' | 'hunter' | 'dark' | 'opening' | 'entrance' | 'grail' | 'gate';

/** All figures stand still during these. */
const STILL: readonly Shot[] = ['opening', 'entrance', 'grail', 'gate'];

/** The progress of the match. Maps only display it; rules read it here, never from the map. Each match has a new object. */
export class Night {
  /**
   * The cutscenes that are running now. Each must be deleted on every path, because the player's controls stay limited
   * until then.
   */
  readonly shots = new Set<Shot>();
  /** Whether the crystals are visible and can be filled. */
  hasCrystals = false;
  /** Whether the hunter has entered the match. */
  isHunterIn = false;
  /** Whether all crystals are full, so that the grail can open the gate. */
  isGrailFull = false;
  gate: 'shut' | 'opening' | 'open' = 'shut';
  /** Whether crystals are easier to fill, because only few hiders are left. */
  isEasy = false;
  /** Whether the match has lasted so long that AI hiders no longer miss at crystals. */
  isLate = false;
  /** Whether the result is certain. The match continues only until the screen is black. */
  isDecided = false;
  /** Whether the player has the sprint yet. It's only false in the first part of the tutorial. */
  hasSprint = false;

  get isStill(): boolean {
    return this.shots.size > 0 && STILL.some(shot => this.shots.has(shot));
  }
}
