import { clock } from '../time/clock.ts';

/** The names of events that 2D nodes raise. */
export const UIEvent = {
  // Pointer events. They go from the node that was hit up to the stage, with a `PointerEvent2D`.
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
  /** The node, or a parent of it, was added to the stage. */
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
  /** The content has stopped moving after a drag. */
  SCROLL_END: 'scrollEnd',

  /** The enter key in a text field. */
  ENTER: 'enter',
  FOCUS: 'focus',
  BLUR: 'blur',
} as const;

/** Any node that pointers can hit. `Node2D` adds its members. */
export interface PointerTarget {}

/** A pointer event, on its way from the node that was hit up to the stage. */
export class PointerEvent2D {
  /** The node whose listeners are being called. */
  currentTarget: PointerTarget;
  isStopped = false;

  constructor(
    readonly type: string,
    /** The node that was hit. */
    readonly target: PointerTarget,
    readonly touchId: number,
    readonly stageX: number,
    readonly stageY: number,
    /** The real time at which it happened, which is earlier than this frame. */
    readonly time = clock.now(),
  ) {
    this.currentTarget = target;
  }

  /** Prevents the parents from getting the event. */
  stopPropagation(): void {
    this.isStopped = true;
  }
}
