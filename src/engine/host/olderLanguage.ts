// Adds features that came to JavaScript and browsers after 2021, for older browsers and hosts. Must be imported first.

function lend(owner: object, methods: Record<string, unknown>): void {
  for (const [name, value] of Object.entries(methods)) if (!(name in owner)) Object.defineProperty(owner, name, { value, writable: true, configurable: true });
}

type Test = (value: unknown, index: number) => unknown;

function at(this: ArrayLike<unknown>, index: number): unknown {
  return this[index < 0 ? this.length + index : index];
}

lend(Object, { hasOwn: (object: object, name: PropertyKey) => Object.prototype.hasOwnProperty.call(object, name) });
for (const owner of [String.prototype, Object.getPrototypeOf(Uint8Array.prototype) as object]) lend(owner, { at });
lend(Array.prototype, {
  at,
  findLastIndex(this: unknown[], test: Test): number {
    let index = this.length - 1;
    while (index >= 0 && !test(this[index], index)) index--;
    return index;
  },
  findLast(this: unknown[], test: Test): unknown {
    return this[this.findLastIndex(test)];
  },
  toReversed(this: unknown[]): unknown[] {
    return [...this].reverse();
  },
  toSorted(this: unknown[], compare?: (a: unknown, b: unknown) => number): unknown[] {
    return [...this].sort(compare);
  },
});

if (typeof AbortSignal === 'function') {
  lend(AbortSignal, {
    timeout(ms: number): AbortSignal {
      const control = new AbortController();
      setTimeout(() => control.abort(), ms);
      return control.signal;
    },
  });
}
