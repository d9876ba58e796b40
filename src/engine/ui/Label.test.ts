import { expect, it } from 'vitest';
import { Label } from './Label.ts';

it('a text can only be scrolled to its end, and a new text starts at the top', () => {
  const label = Object.assign(new Label('一\n二\n三\n四\n五'), { width: 100, height: 50, fontSize: 20, overflow: 'scroll' });
  label.scrollY = 1000;
  expect(label.scrollY).toBe(5 * 24 - 50);
  label.text = '六';
  expect(label.scrollY).toBe(0);
});
