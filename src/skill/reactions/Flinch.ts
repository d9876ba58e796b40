import { KnockBack } from './KnockBack.ts';

/** A minion's reaction to a hit. No present item of the hiders hits hard enough to cause it. */
export class Flinch extends KnockBack {
  protected override readonly clip = { name: 'puppet_hit', time: 2000 };
}
