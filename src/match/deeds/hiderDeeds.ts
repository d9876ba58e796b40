import type { GameManager } from '../GameManager.ts';
import type { Deed } from './Deed.ts';
import { FillCrystal } from './FillCrystal.ts';
import { HelpUp } from './HelpUp.ts';
import { Hide } from './Hide.ts';
import { LeaveHiding } from './LeaveHiding.ts';
import { OwnSkill } from './OwnSkill.ts';
import { PickUp } from './PickUp.ts';
import { Sneak } from './Sneak.ts';
import { Sprint } from './Sprint.ts';
import { UseProp } from './UseProp.ts';

/** All actions of a player who hides. Of several possible offers, only the first one is shown. */
export const hiderDeeds = (match: GameManager): Deed[] =>
  [HelpUp, Hide, PickUp, FillCrystal, LeaveHiding, Sneak, Sprint, OwnSkill, UseProp].map(deed => new deed(match));
