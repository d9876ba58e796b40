/** The part of the browser's `Storage` that the game uses. Tests pass full or broken ones. */
export interface TextStore {
  readonly length: number;
  key(index: number): string | null;
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
}

/** The browser's storage. Undefined in Node. Throws if the browser forbids access. */
export function findTextStore(): TextStore | undefined {
  return typeof window === 'undefined' ? undefined : window.localStorage;
}
