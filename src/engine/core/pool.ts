/** Things that wait to be used again, by name. */
class Pool {
  private readonly shelves = new Map<string, { items: object[]; held: Set<object> }>();

  take<T extends object>(name: string): T | undefined {
    const shelf = this.shelves.get(name);
    const item = shelf?.items.pop();
    if (item) shelf!.held.delete(item);
    return item as T | undefined;
  }

  create<T extends object>(name: string, make: () => T): T {
    return this.take<T>(name) ?? make();
  }

  /** Giving the same thing back twice is harmless. */
  give(name: string, item: object): void {
    let shelf = this.shelves.get(name);
    if (!shelf) this.shelves.set(name, (shelf = { items: [], held: new Set() }));
    if (shelf.held.has(item)) return;
    shelf.held.add(item);
    shelf.items.push(item);
  }

  /** How many wait under the name, or in all. */
  count(name?: string): number {
    if (name !== undefined) return this.shelves.get(name)?.items.length ?? 0;
    let count = 0;
    for (const shelf of this.shelves.values()) count += shelf.items.length;
    return count;
  }

  /** Drops what waits under the name, or everything, and hands it out so that the caller can destroy it. */
  clear(name?: string): object[] {
    const names = name === undefined ? [...this.shelves.keys()] : [name];
    const dropped = names.flatMap(each => this.shelves.get(each)?.items ?? []);
    for (const each of names) this.shelves.delete(each);
    return dropped;
  }
}

export const pool = new Pool();
