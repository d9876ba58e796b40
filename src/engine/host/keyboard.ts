/** Which keys are down now, by their key codes. */
class Keyboard {
  private readonly down = new Set<number>();

  /** Begins to listen. Keys that are held while the page loses its focus count as released. */
  attach(page: Window): void {
    page.addEventListener('keydown', event => {
      if (!isTyping(event.target)) this.down.add(event.keyCode);
    });
    page.addEventListener('keyup', event => this.down.delete(event.keyCode));
    page.addEventListener('blur', () => this.down.clear());
  }

  hasKeyDown(keyCode: number): boolean {
    return this.down.has(keyCode);
  }

  /** Presses or releases a key by hand. */
  set(keyCode: number, isDown: boolean): void {
    if (isDown) this.down.add(keyCode);
    else this.down.delete(keyCode);
  }

  reset(): void {
    this.down.clear();
  }
}

function isTyping(target: EventTarget | null): boolean {
  return target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
}

export const keyboard = new Keyboard();
