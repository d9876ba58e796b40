interface Entry {
  users: number;
  readonly made: Promise<unknown>;
  readonly release: (resource: never) => void;
}

/** Files that several resources share. Each is loaded once, and released when its last user is. */
export class SharedFiles {
  private readonly entries = new Map<string, Entry>();

  take<T>(url: string, load: (url: string) => Promise<T>, release: (resource: T) => void = () => {}): Promise<T> {
    let entry = this.entries.get(url);
    if (!entry) {
      entry = { users: 0, made: load(url), release };
      this.entries.set(url, entry);
      // The next request tries again.
      entry.made.catch(() => this.entries.delete(url));
    }
    entry.users++;
    return entry.made as Promise<T>;
  }

  drop(url: string): void {
    const entry = this.entries.get(url);
    if (!entry || --entry.users > 0) return;
    this.entries.delete(url);
    void entry.made.then(resource => entry.release(resource as never));
  }
}
