// Goods and kinds of goods that the game has a use of its own for. All others are what their rows say.

export const COINS = 1;
export const SOUL_CRYSTALS = 2;
/** Whoever has one may play the hunter once. */
export const SHADOW_PASS = 50;

export const HIDER_SKIN = 202;
export const HUNTER_SKIN = 302;
export const SKIN_CHIPS = 204;
