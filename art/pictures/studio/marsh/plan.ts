// The height of the water around the manor, in metres. The bridge leads north from the camera, with its planks at
// height 0.

export const WATER = -0.45;
export const HALF_BRIDGE = 2.35;
export const MANOR = 74;
/** The distance of the horizon in metres. Only the sky is farther away. */
export const HORIZON = 110;
