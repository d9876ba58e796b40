// The marsh round the manor, in metres. The bridge runs north from where one looks, its planks lie at height 0.

export const WATER = -0.45;
export const HALF_BRIDGE = 2.35;
export const MANOR = 74;
/** Behind it there is only sky. */
export const HORIZON = 110;
