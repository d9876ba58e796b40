import { engine } from '../Engine.ts';

/** The keys that are pressed now, by key code. A key that is pressed only briefly still counts for one frame. */
class Keyboard {
  private readonly down = new Set<number>();
  /** Keys that were released since the last frame. */
  private readonly lifted = new Set<number>();

  constructor() {
    engine.addToFrame('layout', () => this.forgetLifted());
  }

  /** Starts listening. If the page loses focus, all keys count as released. */
  attach(page: Window): void {
    page.addEventListener('keydown', event => {
      if (isTyping(event.target)) return;
      const key = keyOf(event);
      this.down.add(key);
      this.lifted.delete(key);
    });
    page.addEventListener('keyup', event => this.lifted.add(keyOf(event)));
    page.addEventListener('blur', () => this.down.clear());
  }

  hasKeyDown(keyCode: number): boolean {
    return this.down.has(keyCode);
  }

  /** Simulates pressing or releasing a key. */
  set(keyCode: number, isDown: boolean): void {
    if (isDown) this.down.add(keyCode);
    else this.down.delete(keyCode);
  }

  reset(): void {
    this.down.clear();
  }

  private forgetLifted(): void {
    for (const key of this.lifted) this.down.delete(key);
    this.lifted.clear();
  }
}

/** The key code. For letters it depends on the key's position, so that WASD lie together on French keyboards too. */
function keyOf({ code, keyCode }: KeyboardEvent): number {
  return /^Key[A-Z]$/.test(code) ? code.charCodeAt(3) : keyCode;
}

function isTyping(target: EventTarget | null): boolean {
  return target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement;
}

export const keyboard = new Keyboard();
