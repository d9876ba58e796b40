/** The size that screens are designed for. */
export const StageSize = { width: 1334, height: 750 } as const;
