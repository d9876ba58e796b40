import { expect, it } from 'vitest';
import { UnsentChanges } from './UnsentChanges.ts';

it('a device that never knew the day joins old changes, even if purchases and rewards alternate', () => {
  const unsent = UnsentChanges.start();
  for (let i = 0; i <= 200; i++) unsent.add({ _gold: i % 2 === 0 ? 10 : -10 });
  expect(unsent.list).toHaveLength(200);
});
