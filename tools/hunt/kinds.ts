/** How well a simulated player hunts. */
export interface Kind {
  /** Time from what the screen shows to the reaction. */
  readonly reactionMs: number;
  /** Degrees by which the walking direction may be wrong. */
  readonly aimError: number;
  /** Metres. Figures farther away are overlooked. */
  readonly sight: number;
  /** How fast the view is turned, in degrees per second. */
  readonly turnRate: number;
  /** Whether the player aims at where the victim will be, and searches at crystals. */
  readonly isSkilled: boolean;
  /** For this long the player only uses the normal attack. */
  readonly learnsMs: number;
  /** How long the player waits for a hider that was seen getting into a hide point. */
  readonly waitsMs: number;
  /** The distance to the hide point at which the player waits, in metres. */
  readonly waitsAt: number;
}

const MODEST: Kind = { reactionMs: 250, aimError: 12, sight: 18, turnRate: 160, isSkilled: false, learnsMs: 0, waitsMs: 4000, waitsAt: 2 };

export const KINDS = {
  novice: { ...MODEST, reactionMs: 350, aimError: 18, sight: 14, turnRate: 120, learnsMs: 180_000 },
  modest: MODEST,
  good: { ...MODEST, reactionMs: 200, aimError: 5, sight: 26, turnRate: 280, isSkilled: true, waitsMs: 12_000, waitsAt: 7.4 },
  /** Waits at a hide point until the hider comes out. */
  camper: { ...MODEST, waitsMs: 600_000 },
} satisfies Record<string, Kind>;

export type KindName = keyof typeof KINDS;
