import { classes } from '../engine/core/classes.ts';
import type { Handler } from '../engine/core/handler.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { UIEvent, type PointerEvent2D } from '../engine/ui/UIEvent.ts';
import { View } from '../engine/ui/View.ts';
import { timer, wallTimer } from '../engine/time/timer.ts';
import { EventMgr, type EventKey, type Listener } from './events/EventMgr.ts';
import type { ViewEntry } from './UIConfig.ts';
import { releaseShine } from './pages/buttonShine.ts';
import { addClick } from './pages/clicks.ts';

const stopHere = (event: PointerEvent2D) => event.stopPropagation();

/** The base of screens and popups. What it registered ends with it, whether it's closed or only destroyed. */
export class UIBaseView extends View {
  /** The entry that it was opened from. */
  $uiConfig?: ViewEntry;
  /** Set by the screen manager: takes the screen off its stack. */
  $leave?: () => void;
  /** What the close callbacks get. */
  closeParam: unknown;
  private _event?: Map<EventKey, Handler>;
  private _calls?: { handler: Handler | undefined; caller?: object }[];

  /** Lets layouts name this class as their root. */
  static init(): void {
    classes.register('UIBaseView', UIBaseView);
  }

  /** Listens on the event bus; one handler a name. */
  regEvent<K extends EventKey>(name: K, handler: Listener<K>): void {
    this._event ??= new Map();
    const earlier = this._event.get(name);
    if (earlier) EventMgr.instance.off(name, this, earlier);
    this._event.set(name, handler);
    EventMgr.instance.on(name, this, handler);
  }

  regClick(node: Node2D, handler: Handler, once?: boolean, debounce?: number, args?: readonly unknown[]): void {
    addClick(node, handler, this, once, debounce, args);
  }

  /** Called with `closeParam` when the screen closes, in the order in which they were given. */
  setCloseCall(handler: Handler | undefined, caller?: object): void {
    (this._calls ??= []).push({ handler, caller });
  }

  /** Closes this screen, as its own buttons do. */
  leave(): void {
    this.$leave?.();
  }

  /** This screen is on top again. */
  onShow(): void {}

  /** Another screen was opened above this one. */
  onHide(): void {}

  protected override endClosed(): void {
    this.dropEvents();
    for (const { handler, caller } of this._calls ?? []) handler?.call(caller, this.closeParam);
    this.offAll();
    timer.clearAll(this);
    wallTimer.clearAll(this);
    this._calls = undefined;
    this.closeParam = undefined;
  }

  override destroy(destroyChildren?: boolean): void {
    this.dropEvents();
    timer.clearAll(this);
    wallTimer.clearAll(this);
    releaseShine(this);
    super.destroy(destroyChildren);
  }

  /** For backgrounds that take presses: what lies behind doesn't hear of the release. */
  onBgDown(event: PointerEvent2D): void {
    event.currentTarget.once(UIEvent.UP, this, stopHere);
    event.currentTarget.once(UIEvent.OUT, this, stopHere);
  }

  private dropEvents(): void {
    for (const [name, handler] of this._event ?? []) EventMgr.instance.off(name, this, handler);
    this._event = undefined;
  }
}
