/** A source of chance that gives the same row of numbers for the same seed. */
export class Random {
  private state = 0;

  constructor(seed?: number) {
    this.seed(seed ?? Math.floor(Math.random() * 2 ** 32));
  }

  seed(seed: number): void {
    this.state = seed >>> 0;
  }

  /** From 0 up to, but never, 1. */
  next(): number {
    // Mulberry32: small, fast, and even enough for a game.
    this.state = (this.state + 0x6d2b79f5) >>> 0;
    let t = this.state;
    t = Math.imul(t ^ (t >>> 15), t | 1);
    t ^= t + Math.imul(t ^ (t >>> 7), t | 61);
    return ((t ^ (t >>> 14)) >>> 0) / 2 ** 32;
  }

  range(from: number, to: number): number {
    return from + (to - from) * this.next();
  }

  /** A whole number, both ends included. */
  int(from: number, to: number): number {
    return from + Math.floor((to - from + 1) * this.next());
  }

  pick<T>(list: readonly T[]): T | undefined {
    return list[Math.floor(this.next() * list.length)];
  }
}

export const random = new Random();

/** Chance for what nobody may guess. A seed can't give it: there are only four billion seeds, and each begins one row. */
class Unguessable extends Random {
  override next(): number {
    return crypto.getRandomValues(new Uint32Array(1))[0]! / 2 ** 32;
  }
}

export const unguessable: Random = new Unguessable();
