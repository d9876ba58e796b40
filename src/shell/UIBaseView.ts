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

/**
 * The base class of screens and popups. Everything that was registered through its methods is removed when the screen is
 * closed or destroyed.
 */
export class UIBaseView extends View {
  /** The entry in `UIConfig` that it was opened with. */
  $uiConfig?: ViewEntry;
  /** Set by `UIMgr`. Closes the screen. */
  $leave?: () => void;
  /** The argument for callbacks that run when the screen closes. */
  closeParam: unknown;
  private _event?: Map<EventKey, Handler>;
  private _calls?: { handler: Handler | undefined; caller?: object }[];

  /** Registers this class, so that layouts can name it as the type of their root. */
  static init(): void {
    classes.register('UIBaseView', UIBaseView);
  }

  /** Listens to an event until the screen closes. There can be one handler for each event. */
  regEvent<K extends EventKey>(name: K, handler: Listener<K>): void {
    this._event ??= new Map();
    const earlier = this._event.get(name);
    if (earlier) EventMgr.instance.off(name, this, earlier);
    this._event.set(name, handler);
    EventMgr.instance.on(name, this, handler);
  }

  /** Binds a button. Taps within `debounceMs` after the last one are ignored. */
  regClick(node: Node2D, handler: Handler, debounceMs?: number): void {
    addClick(node, handler, this, debounceMs);
  }

  /** Adds a callback that runs when the screen closes. All callbacks get `closeParam`; the oldest runs first. */
  setCloseCall(handler: Handler | undefined, caller?: object): void {
    (this._calls ??= []).push({ handler, caller });
  }

  /** Closes this screen, as its own buttons do. */
  leave(): void {
    this.$leave?.();
  }

  /** Called when the screen is on top again. */
  onShow(): void {}

  /** Called when another screen opens above this one. */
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

  /** For backgrounds that react to presses: keeps the release from reaching what is behind them. */
  onBgDown(event: PointerEvent2D): void {
    event.currentTarget.once(UIEvent.UP, this, stopHere);
    event.currentTarget.once(UIEvent.OUT, this, stopHere);
  }

  private dropEvents(): void {
    for (const [name, handler] of this._event ?? []) EventMgr.instance.off(name, this, handler);
    this._event = undefined;
  }
}
