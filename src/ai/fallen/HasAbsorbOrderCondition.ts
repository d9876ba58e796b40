import { NullCheckCondition } from '../common/NullCheckCondition.ts';

export class HasAbsorbOrderCondition extends NullCheckCondition<'AbsorbOrder'> {
  constructor() {
    super('AbsorbOrder');
  }
}
