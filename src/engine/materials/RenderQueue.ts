/** What is drawn when. Materials of equal queues are drawn in whatever order is quickest. */
export const RenderQueue = {
  OPAQUE: 2000,
  CUTOUT: 2450,
  /** On the ground, under everything that shows it through. */
  FOOT_SHADOW: 2500,
  /** From here on: far things before near ones, so that one shows through the other. */
  TRANSPARENT: 3000,
  /** Boards before the lens, over the whole picture. */
  LENS: 4000,
} as const;

export const isSorted = (queue: number) => queue >= 2500;
