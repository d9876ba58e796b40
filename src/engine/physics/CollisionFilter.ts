/** Bits for the groups of rays and colliders. */
export const CollisionFilter = {
  /** Every group. */
  ALL: -1,
  /** The group of a collider for which none was set. */
  DEFAULT: 1,
  /** The game's own groups, from 1 to 10. */
  CUSTOM_FILTER: (n: number) => 1 << (n + 5),
} as const;
