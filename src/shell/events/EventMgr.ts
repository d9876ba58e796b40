import { Emitter } from '../../engine/core/Emitter.ts';
import type { Handler } from '../../engine/core/handler.ts';
import type { EventPayloads } from './EventName.ts';

export type EventKey = keyof EventPayloads;

/** Events that tell no more than that something has happened. */
export type PlainEventKey = { [K in EventKey]: EventPayloads[K] extends [] ? K : never }[EventKey];

/** Gets its own bound arguments first, then what was told. */
export type Listener<K extends EventKey, Bound extends unknown[] = []> = (this: ThisParameterType<Handler>, ...args: [...Bound, ...EventPayloads[K]]) => void;

/** Several things are told as a list; a single one may stand alone, unless it's a list itself. */
type Payload<Args extends readonly unknown[]> = Args extends [] ? [] : Args extends [infer Only] ? [payload: [Only] | ([Only] extends [readonly unknown[]] ? never : Only)] : [payload: Args];

/** The bus for what modules tell each other without holding each other. */
export class EventMgr extends Emitter {
  static readonly instance = new EventMgr();

  override on<K extends EventKey, Bound extends unknown[] = []>(type: K, owner: object, handler: Listener<K, Bound>, args?: Bound): this {
    return super.on(type, owner, handler, args);
  }

  override once<K extends EventKey, Bound extends unknown[] = []>(type: K, owner: object, handler: Listener<K, Bound>, args?: Bound): this {
    return super.once(type, owner, handler, args);
  }

  /** To hand over a list as such, wrap it in another. */
  override event<K extends EventKey>(type: K, ...told: Payload<EventPayloads[K]>): boolean {
    const payload: unknown = told[0];
    if (Array.isArray(payload)) return super.event(type, ...(payload as unknown[]));
    return payload === undefined ? super.event(type) : super.event(type, payload);
  }
}
