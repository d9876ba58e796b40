import { NullCheckCondition } from './NullCheckCondition.ts';

export class HasExTargetHidePointCondition extends NullCheckCondition<'ExTargetHidePoint'> {
  constructor() {
    super('ExTargetHidePoint');
  }
}
