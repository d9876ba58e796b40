/** Screens lie from here upward, each above those opened before it. */
export const FIRST_SCREEN_Z = 1000;
/** Toasts lie above every screen, black sheets above the toasts. */
export const TOP_Z = 100_000;
export const MASK_Z = TOP_Z + 1;
