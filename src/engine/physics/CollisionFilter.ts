/** Bits that rays and colliders know each other by. */
export const CollisionFilter = {
  /** Every group. */
  ALL: -1,
  /** What a collider belongs to until it is told. */
  DEFAULT: 1,
  /** The game's own groups, from 1 to 10. */
  CUSTOM_FILTER: (n: number) => 1 << (n + 5),
} as const;
