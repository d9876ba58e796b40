import type { TextStore } from '../textStore.ts';
import { runtime } from './findRuntime.ts';

declare const localStorage: TextStore | undefined;

/** The host's storage: some hosts have `localStorage`, others have functions of their own. */
export function findTextStore(): TextStore | undefined {
  if (typeof localStorage !== 'undefined') return localStorage;
  const keys = () => runtime.getStorageInfoSync?.().keys ?? [];
  return {
    get length() {
      return keys().length;
    },
    key: index => keys()[index] ?? null,
    getItem: key => {
      const text = runtime.getStorageSync!(key);
      return typeof text === 'string' && text !== '' ? text : null;
    },
    setItem: (key, value) => runtime.setStorageSync!(key, value),
    removeItem: key => runtime.removeStorageSync!(key),
  };
}
