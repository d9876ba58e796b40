/** Holds one value that several modules read. */
export class ValueBox<T extends number | string> {
  constructor(public value: T) {}

  /** Compares as text, so a number equals its text. */
  equalData(other: number | string): boolean {
    return String(this.value) === String(other);
  }
}
