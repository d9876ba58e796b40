import { Emitter } from '../../engine/core/Emitter.ts';
import type { Handler } from '../../engine/core/handler.ts';
import type { EventPayloads } from './EventName.ts';

export type EventKey = keyof EventPayloads;

/** Events without any arguments. */
export type PlainEventKey = { [K in EventKey]: EventPayloads[K] extends [] ? K : never }[EventKey];

/** A listener: gets its own bound arguments first, then those of the event. */
export type Listener<K extends EventKey, Bound extends unknown[] = []> = (this: ThisParameterType<Handler>, ...args: [...Bound, ...EventPayloads[K]]) => void;

/** Several arguments are passed as an array. A single one may be passed directly, unless it's an array itself. */
type Payload<Args extends readonly unknown[]> = Args extends [] ? [] : Args extends [infer Only] ? [payload: [Only] | ([Only] extends [readonly unknown[]] ? never : Only)] : [payload: Args];

/** The event bus, for modules that don't have a reference to each other. */
export class EventMgr extends Emitter {
  static readonly instance = new EventMgr();

  override on<K extends EventKey, Bound extends unknown[] = []>(type: K, owner: object, handler: Listener<K, Bound>, args?: Bound): this {
    return super.on(type, owner, handler, args);
  }

  override once<K extends EventKey, Bound extends unknown[] = []>(type: K, owner: object, handler: Listener<K, Bound>, args?: Bound): this {
    return super.once(type, owner, handler, args);
  }

  /** To pass an array as one argument, wrap it in another array. */
  override event<K extends EventKey>(type: K, ...told: Payload<EventPayloads[K]>): boolean {
    const payload: unknown = told[0];
    if (Array.isArray(payload)) return super.event(type, ...(payload as unknown[]));
    return payload === undefined ? super.event(type) : super.event(type, payload);
  }
}
