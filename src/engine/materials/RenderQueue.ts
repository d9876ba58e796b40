/** The order of drawing. Within the same queue, the order is chosen for speed. */
export const RenderQueue = {
  OPAQUE: 2000,
  CUTOUT: 2450,
  /** A lamp's light on the ground. */
  GROUND_LIGHT: 2490,
  /** Shadows on the ground, below everything transparent. */
  FOOT_SHADOW: 2500,
  TRANSPARENT: 3000,
  /** Pictures in front of the camera, above everything else. */
  LENS: 4000,
} as const;

/** Whether objects in this queue are sorted from far to near, as transparent ones must be. */
export const isSorted = (queue: number) => queue >= RenderQueue.FOOT_SHADOW;
