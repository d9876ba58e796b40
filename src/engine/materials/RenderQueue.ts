/** What is drawn when. Materials of equal queues are drawn in whatever order is quickest. */
export const RenderQueue = {
  OPAQUE: 2000,
  CUTOUT: 2450,
  /** A lamp's light on the ground. */
  GROUND_LIGHT: 2490,
  /** On the ground, under everything that shows it through. */
  FOOT_SHADOW: 2500,
  TRANSPARENT: 3000,
  /** Boards before the lens, over the whole picture. */
  LENS: 4000,
} as const;

/** Whether far things are drawn before near ones, so that one shows through the other. */
export const isSorted = (queue: number) => queue >= RenderQueue.FOOT_SHADOW;
