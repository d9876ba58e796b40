import { NullCheckCondition } from './NullCheckCondition.ts';

export class HasAbsorbOrderCondition extends NullCheckCondition<'AbsorbOrder'> {
  constructor() {
    super('AbsorbOrder');
  }
}
