/** The first screen's z-order. Each further screen is above the previous ones. */
export const FIRST_SCREEN_Z = 1000;
/** The z-order of messages, which are above all screens. */
export const TOP_Z = 100_000;
/** The z-order of black pages, which are above the messages. */
export const MASK_Z = TOP_Z + 1;
