// The ids of goods, and of kinds of goods, that the code treats specially. All others are only defined by their rows.

export const COINS = 1;
export const SOUL_CRYSTALS = 2;
export const JETTONS = 4;
/** Allows the player to play one match as the hunter. */
export const SHADOW_PASS = 50;
export const RENAME_CARD = 51;
/** A placeholder in the prize pools. It's replaced by the chip of the day's star sign. */
export const CHIP_OF_THE_DAY = 105;

/** In lists of rewards, the player's experience. */
export const EXPERIENCE = -1;
/** In lists of rewards, the mastery of the played character. */
export const MASTERY = -2;

/** Props that players can't take into a match. */
export const NOT_CARRIABLE: readonly number[] = [30205, 30207];

export const HIDER_SKIN = 202;
export const HUNTER_SKIN = 302;
export const SKIN_CHIPS = 204;
