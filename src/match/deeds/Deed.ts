import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import type { Control } from '../controls.ts';
import type { GameManager } from '../GameManager.ts';

/**
 * Called with the pressed part, if the button has several. Returns true if the action was performed, which starts the
 * button's cooldown.
 */
export type Press = (which?: unknown) => boolean;

/**
 * An action of the player with a button. It's possible while the player has the action's control and `isPossible`
 * returns true. It writes to the blackboard of the player's figure, and the behaviour tree does the rest. If it's
 * refused, it shows the reason and changes nothing.
 */
export abstract class Deed {
  abstract readonly control: Control;

  constructor(protected readonly match: GameManager) {}

  /** Checked in each frame in which the player has the control. */
  isPossible(): boolean {
    return true;
  }

  /** Called in each frame while its button is shown. */
  refresh(): void {}

  abstract do(which?: unknown): boolean | void;
  abstract show(isShown: boolean): void;
  /** Called once per match. */
  abstract bind(press: Press): void;

  protected get player(): BaseRoleEntity {
    return this.match.roleEntity!;
  }

  protected get board(): BTDatabase {
    return this.player.bttree.database;
  }
}
