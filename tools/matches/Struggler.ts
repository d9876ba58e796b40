import { clock } from '../../src/engine/time/clock.ts';
import type { GameManager } from '../../src/match/GameManager.ts';

/** The time between two taps of a player in a hurry. */
const TAP_MS = 150;

/** Taps for the AI in the player's seat while a hunter converts it, as players are told to do. */
export class Struggler {
  private tappedAt = -Infinity;

  constructor(private readonly match: GameManager) {}

  act(): void {
    const player = this.match.roleEntity?.stateSystem;
    if (!player?.isAbsorb || player.isDead || clock.currTimer - this.tappedAt < TAP_MS) return;
    this.tappedAt = clock.currTimer;
    player.reduceProgressPuppetWithStruggle();
  }
}
