import { clock } from '../time/clock.ts';

/** What a 2D node tells its listeners. */
export const UIEvent = {
  // Pointers. They bubble from the node that was hit up to the stage, with a PointerEvent2D.
  DOWN: 'down',
  UP: 'up',
  /** Down and up on the node. */
  CLICK: 'click',
  MOVE: 'move',
  /** The pointer came onto the node, pressed or not. */
  OVER: 'over',
  /** The pointer left the node, or was released outside after a press on it. */
  OUT: 'out',

  RESIZE: 'resize',
  ADDED: 'added',
  REMOVED: 'removed',
  /** The node came onto the stage, alone or with a parent. */
  DISPLAY: 'display',
  UNDISPLAY: 'undisplay',

  /** A text, a selection or a value changed. */
  CHANGE: 'change',
  /** An animation that doesn't loop has reached its end. */
  COMPLETE: 'complete',
  /** An animation passed a named frame; listeners get the name. */
  LABEL: 'label',
  /** A scroll value changed. */
  SCROLL: 'scroll',
  /** Dragging and what followed from it have come to rest. */
  SCROLL_END: 'scrollEnd',

  /** The enter key in a text field. */
  ENTER: 'enter',
  FOCUS: 'focus',
  BLUR: 'blur',
} as const;

/** Whom pointers hit: any node. The nodes add themselves. */
export interface PointerTarget {}

/** A pointer's news on its way from the node that was hit up to the stage. */
export class PointerEvent2D {
  /** The node whose listeners hear it now. */
  currentTarget: PointerTarget;
  isStopped = false;

  constructor(
    readonly type: string,
    /** The node that was hit. */
    readonly target: PointerTarget,
    readonly touchId: number,
    readonly stageX: number,
    readonly stageY: number,
    /** When it happened, by the wall's clock. The game hears of it later. */
    readonly time = clock.now(),
  ) {
    this.currentTarget = target;
  }

  /** Parents don't hear of it. */
  stopPropagation(): void {
    this.isStopped = true;
  }
}
