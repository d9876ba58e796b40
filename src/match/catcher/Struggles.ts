import { clock } from '../../engine/time/clock.ts';
import type { Updatable } from '../../world/entity/GameSystemMgr.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

/** So often a hider tears at what holds it. */
const TUG_MS = 1000;

/** Whom the player wants to convert struggles as a player would, until the first has been lost: so friends may still come. */
export class Struggles implements Updatable {
  private nextTug = 0;

  constructor(private readonly match: MatchState) {}

  update(): void {
    if (clock.currTimer < this.nextTug) return;
    this.nextTug = clock.currTimer + TUG_MS;
    const states = this.match.hiderEntities.map(({ stateSystem }) => stateSystem);
    if (states.some(({ isDead }) => isDead)) return;
    for (const state of states) if (state.isAbsorb) state.reduceProgressPuppetWithStruggle();
  }
}
