/** The first screen's z-order. Each further screen is above the previous ones. */
export const FIRST_SCREEN_Z = 1000;
/** Messages are above all screens, and black pages are above the messages. */
export const TOP_Z = 100_000;
export const MASK_Z = TOP_Z + 1;
