import { secureRandom } from '../host/secureRandom.ts';

/** A random number generator. The same seed always gives the same sequence. */
export class Random {
  private state = 0;

  constructor(seed?: number) {
    this.seed(seed ?? Math.floor(Math.random() * 2 ** 32));
  }

  seed(seed: number): void {
    this.state = seed >>> 0;
  }

  /** A number from 0 (included) to 1 (not included). */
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

  /** A random integer, including both ends. */
  int(from: number, to: number): number {
    return from + Math.floor((to - from + 1) * this.next());
  }

  pick<T>(list: readonly T[]): T | undefined {
    return list[Math.floor(this.next() * list.length)];
  }
}

export const random = new Random();

/** For values that must not be guessed. A seeded generator isn't suitable: it has only four billion sequences. */
class Unguessable extends Random {
  override next(): number {
    return secureRandom();
  }
}

export const unguessable: Random = new Unguessable();
