import { stage } from '../engine/stage/stage.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import type { GameView } from '../hud/GameView.ts';
import { DegToRad } from '../shell/numbers/values.ts';

const THUMB = 1;
const FINGER = 2;
const STICK = 110;
/** From the joystick's corner. */
const MIDDLE = 130;

/** A player's touches in a match: one thumb steers, the other hand taps. */
export class Fingers {
  private isPushing = false;
  private isTapping = false;

  constructor(private readonly view: GameView) {}

  /** Pushes the joystick. Degrees as it tells them. */
  push(degrees: number): void {
    const turn = DegToRad(degrees);
    this.steer(this.isPushing ? 'move' : 'down', Math.sin(turn) * STICK, Math.cos(turn) * STICK);
    this.isPushing = true;
  }

  letGo(): void {
    if (this.isPushing) this.steer('up', 0, 0);
    this.isPushing = false;
  }

  tap(node: Node2D): void {
    const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
    this.tapAt(x, y);
  }

  tapAt(x: number, y: number): void {
    stage.pointer('down', x, y, FINGER);
    this.isTapping = true;
  }

  /** A tap lasts until the next frame. */
  lift(): void {
    if (this.isTapping) stage.pointer('up', stage.mouseX, stage.mouseY, FINGER);
    this.isTapping = false;
  }

  private steer(type: 'down' | 'move' | 'up', right: number, down: number): void {
    const { x, y } = this.view.rocker.localToGlobal({ x: MIDDLE + right, y: MIDDLE + down });
    stage.pointer(type, x, y, THUMB);
  }
}
