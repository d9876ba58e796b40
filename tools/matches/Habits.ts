import type { GameManager } from '../../src/match/GameManager.ts';
import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';
import { MachineTriggerState } from '../../src/world/objects/MachineTriggerState.ts';

const SOON_MS = 4000;

/** Measures behaviour that bores players: hiding again at once, long ropes, long falls, and crystals that are all taken by others. */
export class Habits {
  /** How often a hider came out of a hide point. */
  outs = 0;
  /** How often a hider was back in a hide point soon after it came out. */
  backs = 0;
  /** How long each robot towed the boss. */
  readonly ropesMs: number[] = [];
  /** How long there were crystals to fill. */
  openMs = 0;
  /** How long all of these crystals were in use by others. */
  takenMs = 0;
  longestTakenMs = 0;
  /** The player's falls: the duration of each one, and whether the player was saved. */
  readonly lies: { ms: number; isSaved: boolean }[] = [];
  private isDown = false;
  private readonly hidden = new Set<BaseRoleEntity>();
  private readonly outAt = new Map<BaseRoleEntity, number>();
  private isTowed = false;
  private takenSince: number | null = null;
  private last: number | null = null;

  constructor(private readonly match: GameManager) {}

  look(now: number): void {
    const passed = now - (this.last ?? now);
    this.last = now;
    for (const hider of this.match.playerCampEntities) this.watchHiding(hider, now);
    this.watchRope(passed);
    this.watchCrystals(now, passed);
    this.watchFall(passed);
  }

  private watchHiding(hider: BaseRoleEntity, now: number): void {
    const { isHide } = hider.stateSystem;
    if (isHide === this.hidden.has(hider)) return;
    if (isHide) {
      this.hidden.add(hider);
      if (now - (this.outAt.get(hider) ?? -Infinity) < SOON_MS) this.backs++;
    } else {
      this.hidden.delete(hider);
      this.outAt.set(hider, now);
      this.outs++;
    }
  }

  private watchRope(passed: number): void {
    const isTowed = this.match.bossMonsterEntities[0]?.stateSystem.beTraction ?? false;
    if (isTowed && !this.isTowed) this.ropesMs.push(0);
    if (isTowed) this.ropesMs[this.ropesMs.length - 1]! += passed;
    this.isTowed = isTowed;
  }

  private watchFall(passed: number): void {
    const player = this.match.roleEntity?.stateSystem;
    const isDown = player?.isDown ?? false;
    if (isDown && !this.isDown) this.lies.push({ ms: 0, isSaved: false });
    const last = this.lies.at(-1);
    if (isDown) last!.ms += passed;
    else if (this.isDown) last!.isSaved = !player!.isDead;
    this.isDown = isDown;
  }

  private watchCrystals(now: number, passed: number): void {
    const { machines, roleEntity: player, night } = this.match;
    const open = machines.filter(({ ismachine, isFull }) => ismachine && !isFull);
    if (!night.isHunterIn || open.length === 0 || player?.stateSystem.isDead) return;
    this.openMs += passed;
    if (open.every(({ state, byControlEntity }) => state === MachineTriggerState.triggering && byControlEntity !== player)) {
      this.takenSince ??= now;
      this.takenMs += passed;
      this.longestTakenMs = Math.max(this.longestTakenMs, now - this.takenSince);
    } else {
      this.takenSince = null;
    }
  }
}
