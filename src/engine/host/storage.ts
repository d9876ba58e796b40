import { reportOnce } from '../core/report.ts';
import { findTextStore, type TextStore } from './textStore.ts';

/** Stores texts by key. If the browser's storage is full or forbidden, they're kept until the page is closed, and that's logged once. */
class Storage {
  /** Whether another tab is storing data now, so that this one mustn't. */
  isFrozen = false;
  private store?: TextStore;
  private readonly unsaved = new Map<string, string | null>();

  constructor() {
    try {
      this.store = findTextStore();
    } catch (error) {
      this.reportOnce(error);
    }
  }

  /** Whether everything is on the device. */
  get isSaved(): boolean {
    return this.unsaved.size === 0;
  }

  attach(store: TextStore | undefined): void {
    this.store = store;
    this.unsaved.clear();
  }

  get(key: string): string | null {
    const unsaved = this.unsaved.get(key);
    if (unsaved !== undefined) return unsaved;
    try {
      return this.store?.getItem(key) ?? null;
    } catch (error) {
      this.reportOnce(error);
      return null;
    }
  }

  /** Returns false if the text is only kept until the page is closed. */
  set(key: string, value: string): boolean {
    if (this.isFrozen) return false;
    try {
      if (this.store) {
        this.store.setItem(key, value);
        this.unsaved.delete(key);
        return true;
      }
    } catch (error) {
      this.reportOnce(error);
    }
    this.unsaved.set(key, value);
    return false;
  }

  remove(key: string): void {
    if (this.isFrozen) return;
    this.unsaved.delete(key);
    try {
      this.store?.removeItem(key);
    } catch (error) {
      this.unsaved.set(key, null);
      this.reportOnce(error);
    }
  }

  keys(): string[] {
    const keys = new Set<string>();
    try {
      const { store } = this;
      for (let i = 0; store && i < store.length; i++) keys.add(store.key(i)!);
    } catch (error) {
      this.reportOnce(error);
    }
    for (const [key, value] of this.unsaved) {
      if (value === null) keys.delete(key);
      else keys.add(key);
    }
    return [...keys];
  }

  clear(): void {
    for (const key of this.keys()) this.remove(key);
  }

  private reportOnce(error: unknown): void {
    reportOnce('storage', "The browser's storage isn't available. Progress is lost when the page closes.", error);
  }
}

export const storage = new Storage();
