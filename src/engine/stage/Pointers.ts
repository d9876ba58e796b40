import { inputLock } from '../core/inputLock.ts';
import { report } from '../core/report.ts';
import type { Node2D } from '../ui/Node2D.ts';
import { PointerEvent2D, UIEvent } from '../ui/UIEvent.ts';
import { hitNode } from './hitNode.ts';

export type PointerNews = 'down' | 'move' | 'up' | 'leave';

/** Receives the movements of one finger, wherever it goes, until it's lifted. */
export interface PointerFollower {
  follow(stageX: number, stageY: number): void;
  followEnd(): void;
}

class Finger {
  x = 0;
  y = 0;
  /** The position where it was pressed. */
  downX = 0;
  downY = 0;
  /** The time of its last event, in real time. */
  time = 0;
  /** The node that was pressed, with all its parents. Empty: not pressed. */
  pressed: readonly Node2D[] = [];
  /** The nodes that have received `OVER` for this finger, but no `OUT` yet. */
  inside: readonly Node2D[] = [];
  isDown = false;
  /** Whether it was pressed while another finger was down and multi-touch was off. */
  isIgnored = false;
  isClickOff = false;
  follower?: PointerFollower;
}

/** Turns touches and mouse movements into events of nodes. */
export class Pointers {
  multiTouch = false;
  private readonly fingers = new Map<number, Finger>();

  constructor(private readonly root: Node2D) {}

  handle(news: PointerNews, x: number, y: number, id: number, time: number): void {
    let finger = this.fingers.get(id);
    // The browser also reports that a finger leaves after it was lifted.
    if (!finger && news === 'leave') return;
    if (!finger) this.fingers.set(id, (finger = new Finger()));
    finger.x = x;
    finger.y = y;
    finger.time = time;
    if (news === 'down') {
      finger.isDown = true;
      finger.downX = x;
      finger.downY = y;
      finger.isIgnored = !this.multiTouch && [...this.fingers.values()].some(other => other !== finger && other.pressed.length > 0);
    }
    if (finger.isIgnored) {
      if (news === 'up' || news === 'leave') this.fingers.delete(id);
    } else if (inputLock.isLocked) {
      // A node that was pressed before the lock must still be released.
      if (news === 'up' || news === 'leave') this.end(finger, id);
    } else {
      this.tell(news, finger, id);
    }
  }

  /** The next release of this finger doesn't count as a click, because it was a drag. */
  cancelClick(id: number): void {
    const finger = this.fingers.get(id);
    if (finger) finger.isClickOff = true;
  }

  /** From now on the follower receives this finger's movements. A previous follower is ended. */
  follow(id: number, follower: PointerFollower): void {
    const finger = this.fingers.get(id);
    if (!finger) return;
    finger.follower?.followEnd();
    finger.follower = follower;
  }

  isFollowed(id: number): boolean {
    return this.fingers.get(id)?.follower !== undefined;
  }

  /**
   * Finds a finger that was pressed on the node's area and is still there, even if another node covered it. Returns a new
   * press event for it.
   */
  restingOn(node: Node2D): PointerEvent2D | undefined {
    for (const [id, { isDown, isIgnored, x, y, downX, downY, time }] of this.fingers) {
      if (isDown && !isIgnored && node.hitTestPoint(downX, downY) && node.hitTestPoint(x, y)) return new PointerEvent2D(UIEvent.DOWN, node, id, x, y, time);
    }
    return undefined;
  }

  /** Passes the mouse wheel to the topmost node that can use it. */
  wheel(x: number, y: number, delta: number): void {
    if (inputLock.isLocked) return;
    for (let node = hitNode(this.root, { x, y }); node; node = node.parent) if (node.onWheel(delta)) return;
  }

  reset(): void {
    this.fingers.clear();
  }

  private tell(news: PointerNews, finger: Finger, id: number): void {
    if (news === 'leave') return this.end(finger, id);
    const target = hitNode(this.root, finger) ?? this.root;
    const chain = withParents(target);
    const event = (type: string, node = target) => new PointerEvent2D(type, node, id, finger.x, finger.y, finger.time);
    if (news === 'down') {
      finger.pressed = chain;
      finger.isClickOff = false;
    }
    this.enter(finger, chain, news === 'up', event);
    if (news === 'down') {
      const press = event(UIEvent.DOWN);
      for (const node of chain) this.attempt(() => node.onPress(press));
      this.bubble(press, chain);
    }
    if (news === 'move') {
      finger.follower?.follow(finger.x, finger.y);
      this.bubble(event(UIEvent.MOVE), chain);
    }
    if (news === 'up') {
      this.fingers.delete(id);
      this.release(finger, chain, event);
    }
  }

  private release(finger: Finger, chain: readonly Node2D[], event: (type: string, node?: Node2D) => PointerEvent2D): void {
    const { pressed } = finger;
    this.letGo(finger);
    this.bubble(event(UIEvent.UP), chain);
    for (const node of pressed) if (!chain.includes(node)) this.tellOne(event(UIEvent.OUT, node), node);
    const clicked = chain.findIndex(node => pressed.includes(node));
    if (clicked >= 0 && !finger.isClickOff) this.bubble(event(UIEvent.CLICK, chain[clicked]), chain.slice(clicked));
  }

  /**
   * Sends OUT and OVER events. A pressed node keeps the finger as long as it's in the node's area, even if something else
   * covers it there.
   */
  private enter(finger: Finger, chain: readonly Node2D[], isRelease: boolean, event: (type: string, node?: Node2D) => PointerEvent2D): void {
    const { inside, pressed } = finger;
    if (inside === chain || (inside.length === chain.length && inside.every((node, i) => node === chain[i]))) return;
    const kept = inside.filter(node => !chain.includes(node) && pressed.includes(node) && !node.destroyed && (isRelease || node.hitTestPoint(finger.x, finger.y)));
    const left = inside.filter(node => !chain.includes(node) && !kept.includes(node));
    finger.inside = [...chain, ...kept];
    for (const node of left) {
      const out = event(UIEvent.OUT, node);
      this.tellOne(out, node);
      if (out.isStopped) break;
    }
    for (const node of chain) if (!inside.includes(node)) this.tellOne(event(UIEvent.OVER, node), node);
  }

  /** Ends a finger that wasn't released on the stage. */
  private end(finger: Finger, id: number): void {
    this.fingers.delete(id);
    this.letGo(finger);
    for (const node of new Set([...finger.pressed, ...finger.inside, this.root])) this.tellOne(new PointerEvent2D(UIEvent.OUT, node, id, finger.x, finger.y, finger.time), node);
  }

  private letGo(finger: Finger): void {
    const { follower } = finger;
    finger.follower = undefined;
    follower?.followEnd();
  }

  private bubble(event: PointerEvent2D, chain: readonly Node2D[]): void {
    for (const node of chain) {
      this.tellOne(event, node);
      if (event.isStopped) return;
    }
  }

  private tellOne(event: PointerEvent2D, node: Node2D): void {
    event.currentTarget = node;
    this.attempt(() => node.onPointer(event));
    node.event(event.type, event);
  }

  private attempt(hook: () => void): void {
    try {
      hook();
    } catch (error) {
      report(error, 'A pointer listener failed');
    }
  }
}

function withParents(node: Node2D): Node2D[] {
  const chain: Node2D[] = [];
  for (let each: Node2D | null = node; each; each = each.parent) chain.push(each);
  return chain;
}
