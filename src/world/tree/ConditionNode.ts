import { BTNode, type Precondition } from './BTNode.ts';
import { BTStatus } from './BTStatus.ts';

/** A condition in front of a node. It's checked each time the tree reaches that node. */
export abstract class ConditionNode extends BTNode implements Precondition {
  constructor() {
    super();
  }

  abstract check(): boolean;

  override tick(): BTStatus {
    return this.check() ? BTStatus.Success : BTStatus.Fail;
  }
}
