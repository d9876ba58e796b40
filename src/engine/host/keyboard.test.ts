import { afterEach, expect, it, vi } from 'vitest';
import { keyboard } from './keyboard.ts';

afterEach(() => void vi.unstubAllGlobals());

it.each([
  ['W on a French keyboard, which writes Z', { code: 'KeyW', keyCode: 90 }, 87],
  ['an arrow', { code: 'ArrowUp', keyCode: 38 }, 38],
  ['a key of an old browser without codes', { code: '', keyCode: 65 }, 65],
])('%s', (_key, codes, expected) => {
  for (const name of ['HTMLInputElement', 'HTMLTextAreaElement']) vi.stubGlobal(name, class {});
  const page = new EventTarget();
  keyboard.attach(page as Window);
  page.dispatchEvent(Object.assign(new Event('keydown'), codes));
  expect(keyboard.hasKeyDown(expected)).toBe(true);
  keyboard.reset();
});
