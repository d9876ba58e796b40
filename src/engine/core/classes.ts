// `any`, because the registry holds classes with all kinds of constructors. Callers know the type that they ask for.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Class<T = unknown> = abstract new (...args: any[]) => T;
// eslint-disable-next-line @typescript-eslint/no-explicit-any
export type Constructor<T = unknown> = new (...args: any[]) => T;

/** Classes by name, so that layouts and tables can refer to them. Unknown names return undefined. */
class Classes {
  private readonly known = new Map<string, Constructor>();

  register(name: string, cls: Constructor): void {
    this.known.set(name, cls);
  }

  find<T = unknown>(name: string): Constructor<T> | undefined {
    return this.known.get(name) as Constructor<T> | undefined;
  }
}

export const classes = new Classes();
