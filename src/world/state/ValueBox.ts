/** Holds one value that several modules look at. */
export class ValueBox<T extends number | string> {
  constructor(public value: T) {}

  /** A number equals its text. */
  equalData(other: number | string): boolean {
    return String(this.value) === String(other);
  }
}
