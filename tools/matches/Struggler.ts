import { clock } from '../../src/engine/time/clock.ts';
import type { GameManager } from '../../src/match/GameManager.ts';

/** A thumb in a hurry. */
const TAP_MS = 150;

/** The AI in the player's seat strikes out while it's held, as every player is told to. */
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
