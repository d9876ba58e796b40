import { NullCheckCondition } from '../common/NullCheckCondition.ts';

export class HasExTargetHidePointCondition extends NullCheckCondition<'ExTargetHidePoint'> {
  constructor() {
    super('ExTargetHidePoint');
  }
}
