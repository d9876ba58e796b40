import { expect, it, vi } from 'vitest';
import { storage } from './storage.ts';
import type { TextStore } from './textStore.ts';

function store(setItem: (key: string, value: string) => void, items = new Map<string, string>()): TextStore {
  return {
    get length() { return items.size; },
    key: index => [...items.keys()][index] ?? null,
    getItem: key => items.get(key) ?? null,
    setItem: (key, value) => { setItem(key, value); items.set(key, value); },
    removeItem: key => void items.delete(key),
  };
}

it('with a full storage the newest values are kept until the page closes', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  let isFull = false;
  storage.attach(store(() => { if (isFull) throw new Error('full'); }));
  expect(storage.set('coins', '1')).toBe(true);
  isFull = true;
  expect(storage.set('coins', '2')).toBe(false);
  expect(storage.get('coins')).toBe('2');
  isFull = false;
  storage.set('coins', '3');
  expect(storage.get('coins')).toBe('3');
  expect(storage.keys()).toEqual(['coins']);
  warn.mockRestore();
});
