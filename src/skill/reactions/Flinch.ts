import { KnockBack } from './KnockBack.ts';

/** How a minion takes it. Nothing that hiders carry today hits hard enough. */
export class Flinch extends KnockBack {
  protected override readonly clip = { name: 'puppet_hit', time: 2000 };
}
