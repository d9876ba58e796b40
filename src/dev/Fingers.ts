import type { PointerNews } from '../engine/stage/Pointers.ts';
import { stage } from '../engine/stage/stage.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import type { GameView } from '../hud/GameView.ts';
import { DegToRad } from '../shell/numbers/values.ts';

const THUMB = 1;
const FINGER = 2;
const STICK = 110;
/** The distance of the joystick's centre from the corner of the screen. */
const MIDDLE = 130;

/** Sends a touch to the game: a finger comes down, moves or is lifted at this point of the stage. */
export type Touch = (news: PointerNews, x: number, y: number, id: number) => void;

/** Simulates a player's touches in a match: one thumb steers, the other one taps. */
export class Fingers {
  private isPushing = false;
  private tapped?: { x: number; y: number };

  constructor(
    private readonly view: GameView,
    private readonly touch: Touch = (news, x, y, id) => stage.pointer(news, x, y, id),
  ) {}

  /** Pushes the joystick in this direction. Degrees are counted as in `KeyBoardInput.rockerDeg`. */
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
    this.touch('down', x, y, FINGER);
    this.tapped = { x, y };
  }

  /** Ends the last tap. Called in the next frame. */
  lift(): void {
    if (this.tapped) this.touch('up', this.tapped.x, this.tapped.y, FINGER);
    this.tapped = undefined;
  }

  private steer(type: 'down' | 'move' | 'up', right: number, down: number): void {
    const { x, y } = this.view.rocker.localToGlobal({ x: MIDDLE + right, y: MIDDLE + down });
    this.touch(type, x, y, THUMB);
  }
}
