/** What a storage of texts must offer; tests hand in full, forbidden or broken ones. */
export interface TextStore {
  readonly length: number;
  key(index: number): string | null;
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
}

/** The browser's storage. Reading the property alone throws where it's forbidden; in Node there is none. */
export function findTextStore(): TextStore | undefined {
  return typeof window === 'undefined' ? undefined : window.localStorage;
}
