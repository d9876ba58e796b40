import type { GameManager } from '../GameManager.ts';
import { Call } from './Call.ts';
import { Convert } from './Convert.ts';
import type { Deed } from './Deed.ts';
import { HuntersSkill } from './HuntersSkill.ts';
import { Strike } from './Strike.ts';
import { Tow } from './Tow.ts';

/** All actions of a player who hunts. */
export const hunterDeeds = (match: GameManager): Deed[] => [Strike, HuntersSkill, Call, Convert, Tow].map(deed => new deed(match));
