/** For a node whose position is that of its middle. Otherwise it's that of its upper left corner. */
export const middle = { anchorX: 0.5, anchorY: 0.5 } as const;
