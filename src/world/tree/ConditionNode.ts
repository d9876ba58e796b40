import { BTNode, type Precondition } from './BTNode.ts';
import { BTStatus } from './BTStatus.ts';

/** A question that a node is guarded by. It's asked whenever the tree gets to that node. */
export abstract class ConditionNode extends BTNode implements Precondition {
  constructor() {
    super();
  }

  abstract check(): boolean;

  override tick(): BTStatus {
    return this.check() ? BTStatus.Success : BTStatus.Fail;
  }
}
