/** Puts the middle of a node at its position, instead of its upper left corner. */
export const middle = { anchorX: 0.5, anchorY: 0.5 } as const;
