import { Emitter } from '../../engine/core/Emitter.ts';

/** The bus for what modules tell each other without holding each other. */
export class EventMgr extends Emitter {
  static readonly instance = new EventMgr();

  /** To hand over a list as such, wrap it in another. */
  override event(type: string, payload?: unknown): boolean {
    if (Array.isArray(payload)) return super.event(type, ...(payload as unknown[]));
    return payload === undefined ? super.event(type) : super.event(type, payload);
  }
}
