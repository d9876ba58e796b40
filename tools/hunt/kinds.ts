/** How somebody hunts by thumb. */
export interface Kind {
  /** From what the picture shows to what his thumbs do. */
  readonly reactionMs: number;
  /** Degrees by which he misses what he walks toward. */
  readonly aimError: number;
  /** Metres. Farther off he overlooks a figure. */
  readonly sight: number;
  /** Degrees a second by which he turns his view. */
  readonly turnRate: number;
  /** He strikes where his prey will be, and looks for it at the crystals. */
  readonly isSkilled: boolean;
  /** So long he uses nothing but the blow. */
  readonly learnsMs: number;
  /** So long he waits for somebody whom he saw getting into a hide point, and so many metres off. */
  readonly waitsMs: number;
  readonly waitsAt: number;
}

const MODEST: Kind = { reactionMs: 250, aimError: 12, sight: 18, turnRate: 160, isSkilled: false, learnsMs: 0, waitsMs: 4000, waitsAt: 2 };

export const KINDS = {
  novice: { ...MODEST, reactionMs: 350, aimError: 18, sight: 14, turnRate: 120, learnsMs: 180_000 },
  modest: MODEST,
  good: { ...MODEST, reactionMs: 200, aimError: 5, sight: 26, turnRate: 280, isSkilled: true, waitsMs: 12_000, waitsAt: 7.4 },
  /** Thinks that whoever is inside must come out. */
  camper: { ...MODEST, waitsMs: 600_000 },
} satisfies Record<string, Kind>;

export type KindName = keyof typeof KINDS;
