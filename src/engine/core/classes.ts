// Classes of every kind stand here; whoever asks for one by name knows what he expects.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Class<T = unknown> = abstract new (...args: any[]) => T;
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Constructor<T = unknown> = new (...args: any[]) => T;

/** Classes by written-out names, so that a smaller build changes nothing. An unknown name gives nothing. */
class Classes {
  private readonly known = new Map<string, Constructor>();

  register(name: string, cls: Constructor): void {
    this.known.set(name, cls);
  }

  find<T = unknown>(name: string): Constructor<T> | undefined {
    return this.known.get(name) as Constructor<T> | undefined;
  }

  names(): string[] {
    return [...this.known.keys()];
  }
}

export const classes = new Classes();
