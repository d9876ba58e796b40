import { classes, type Constructor } from '../core/classes.ts';
import type { View } from '../ui/View.ts';
import { buildLayout } from './LayoutBuilder.ts';
import type { LayoutFields, WithAnimated } from './LayoutFields.ts';
import type { LayoutRecord } from './LayoutRecord.ts';
// Registers itself: layouts name it.
import './SkeletonPlayer.ts';

export type LayoutClass<V extends View, R> = Constructor<V & LayoutFields<R>> & { readonly uiView: R };

/**
 * Makes a class of a layout and registers it under its full name. An instance has its whole tree when the constructor
 * returns; named nodes and animations are fields that the compiler knows.
 */
export function defineLayout<V extends View, const R extends LayoutRecord>(base: Constructor<V>, fullName: `ui.${'ani' | 'item' | 'view'}.${string}UI`, record: R & WithAnimated<R>): LayoutClass<V, R> {
  const Base = base as Constructor<View>;
  class Layout extends Base {
    static readonly uiView = record;

    // Mixins take whatever arguments there are.
    // eslint-disable-next-line @typescript-eslint/no-explicit-any
    constructor(...args: any[]) {
      super(...args);
      buildLayout(this, record);
    }
  }
  classes.register(fullName, Layout);
  return Layout as unknown as LayoutClass<V, R>;
}
