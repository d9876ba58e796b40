/** Objects that can be reused, by name. */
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

  /** Returns an object to the pool. Returning it twice does no harm. */
  give(name: string, item: object): void {
    let shelf = this.shelves.get(name);
    if (!shelf) this.shelves.set(name, (shelf = { items: [], held: new Set() }));
    if (shelf.held.has(item)) return;
    shelf.held.add(item);
    shelf.items.push(item);
  }

  /** The number of available objects, with this name or in total. */
  count(name?: string): number {
    if (name !== undefined) return this.shelves.get(name)?.items.length ?? 0;
    let count = 0;
    for (const shelf of this.shelves.values()) count += shelf.items.length;
    return count;
  }

  /** Removes the available objects, with this name or all, and returns them so that the caller can destroy them. */
  clear(name?: string): object[] {
    const names = name === undefined ? [...this.shelves.keys()] : [name];
    const dropped = names.flatMap(each => this.shelves.get(each)?.items ?? []);
    for (const each of names) this.shelves.delete(each);
    return dropped;
  }
}

export const pool = new Pool();
