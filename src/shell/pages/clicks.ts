import type { Handler } from '../../engine/core/handler.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { UIEvent, type PointerEvent2D } from '../../engine/ui/UIEvent.ts';
import { EventMgr } from '../events/EventMgr.ts';
import { EventName } from '../events/EventName.ts';
import { LTween } from '../tween/LTween.ts';

/** If `isStopped` is set, the next click makes no general sound, because the button has its own. */
export const clickSound = { isStopped: false };

const PRESS_GROWTH = 0.05;
const PRESS_MS = 200;

/** The differences between the kinds of buttons. */
interface Manner {
  /** React when the finger touches the button, not when it's lifted. During a match the player may only be in reach for a moment. */
  isQuick?: true;
  /** Keep the tap from reaching the nodes around the button. */
  stops: boolean;
  sound: 'after' | 'before' | 'none';
}

type Bind = (node: Node2D, handler: Handler, caller: object, debounceMs?: number) => void;

const binder =
  ({ isQuick, stops, sound }: Manner): Bind =>
  (node, handler, caller, debounceMs = 300) => {
    // A node has only one binding: a new one replaces the handler and the press animation.
    node.offAll();
    let lastClick = 0;
    const click = (event: PointerEvent2D) => {
      const now = clock.now();
      if (stops) event.stopPropagation();
      if (lastClick > 0 && now - lastClick < debounceMs) return;
      if (sound === 'after') timer.callLater(clickSound, soundAfterClick);
      if (sound === 'before') EventMgr.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);
      handler.call(caller, event);
      lastClick = now;
    };
    node.on(isQuick ? UIEvent.DOWN : UIEvent.CLICK, caller, click);
    centreAnchors(node);
    giveFeedback(node, stops);
  };

/** For most buttons. */
export const addClick = binder({ stops: true, sound: 'after' });
/** For cells of a list: the list gets the tap as well. */
export const addClick2 = binder({ stops: false, sound: 'before' });
/** For buttons whose action has a sound of its own. */
export const addClick3 = binder({ stops: true, sound: 'none' });
/** For actions during a match. */
export const addPress = binder({ stops: true, sound: 'after', isQuick: true });
/** For actions during a match that have a sound of their own. */
export const addPress3 = binder({ stops: true, sound: 'none', isQuick: true });

function soundAfterClick(): void {
  if (clickSound.isStopped) clickSound.isStopped = false;
  else EventMgr.instance.event(EventName.SOUND_MGR_PLAY_BTN_CLICK);
}

/**
 * Makes a node scale around its centre, without moving it. An anchor that is already set is kept. If the node is still
 * scaled to 0, its position at full size counts.
 */
export function centreAnchors(node: Node2D, scaleX = node.scaleX || 1, scaleY = node.scaleY || 1): void {
  if (node.width === 0 || node.height === 0) {
    // The size isn't known before the picture has been loaded.
    node.once(UIEvent.RESIZE, node, centreAnchors, [node, scaleX, scaleY]);
    return;
  }
  // A node that is laid out relative to its parent's edges needs no correction.
  const isFree = (...offsets: number[]) => offsets.every(Number.isNaN);
  if (Number.isNaN(node.anchorX)) {
    if (isFree(node.left, node.right, node.centerX)) node.x += (node.width / 2 - node.pivotX) * scaleX;
    node.anchorX = 0.5;
  }
  if (Number.isNaN(node.anchorY)) {
    if (isFree(node.top, node.bottom, node.centerY)) node.y += (node.height / 2 - node.pivotY) * scaleY;
    node.anchorY = 0.5;
  }
}

/**
 * Buttons that are pressed or still animating back, with their normal scale. Lists may bind such a button anew, and the
 * new binding needs that scale.
 */
const presses = new WeakMap<Node2D, { rest: { scaleX: number; scaleY: number }; isHeld: boolean }>();

function giveFeedback(node: Node2D, stops: boolean): void {
  const state = presses.get(node) ?? { rest: { scaleX: node.scaleX, scaleY: node.scaleY }, isHeld: false };
  const { rest } = state;
  const grown = (scale: number) => scale + (scale > 0 ? PRESS_GROWTH : -PRESS_GROWTH);
  const pressed = { scaleX: grown(rest.scaleX), scaleY: grown(rest.scaleY) };
  const press = (event: PointerEvent2D) => {
    presses.set(node, state);
    state.isHeld = true;
    if (stops) event.stopPropagation();
    LTween.once(node).to(pressed, PRESS_MS);
  };
  const release = (event: PointerEvent2D) => {
    if (!state.isHeld) return;
    state.isHeld = false;
    if (stops) event.stopPropagation();
    LTween.once(node)
      .to(rest, PRESS_MS)
      .call(() => presses.delete(node));
  };
  node.on(UIEvent.DOWN, node, press);
  node.on(UIEvent.UP, node, release);
  node.on(UIEvent.OUT, node, release);
}
