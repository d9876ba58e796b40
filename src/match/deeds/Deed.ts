import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import type { Control } from '../controls.ts';
import type { GameManager } from '../GameManager.ts';

/** Hears which of several was pressed, if the button has several. True: it was done, and the button rests. */
export type Press = (which?: unknown) => boolean;

/**
 * Something that the player does by a button. He can do it while he has its control and it's possible where he stands. It
 * writes into the blackboard of his figure, whose tree does the rest; a refusal says why, and changes nothing.
 */
export abstract class Deed {
  abstract readonly control: Control;

  constructor(protected readonly match: GameManager) {}

  /** Asked in each frame in which he has the control. */
  isPossible(): boolean {
    return true;
  }

  /** Each frame while its button is there. */
  refresh(): void {}

  abstract do(which?: unknown): boolean | void;
  abstract show(isShown: boolean): void;
  /** Once a match. */
  abstract bind(press: Press): void;

  protected get player(): BaseRoleEntity {
    return this.match.roleEntity!;
  }

  protected get board(): BTDatabase {
    return this.player.bttree.database;
  }
}
