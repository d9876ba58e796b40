/** Pointer input is ignored while at least one owner holds the lock. */
class InputLock {
  private readonly owners = new Set<object>();

  get isLocked(): boolean {
    return this.owners.size > 0;
  }

  lock(owner: object): void {
    this.owners.add(owner);
  }

  unlock(owner: object): void {
    this.owners.delete(owner);
  }

  reset(): void {
    this.owners.clear();
  }
}

export const inputLock = new InputLock();
