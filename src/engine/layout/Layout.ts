import { classes, type Constructor } from '../core/classes.ts';
import type { View } from '../ui/View.ts';
import { buildLayout } from './LayoutBuilder.ts';
import type { LayoutFields, WithAnimated } from './LayoutFields.ts';
import type { LayoutRecord } from './LayoutRecord.ts';
// Registers the class that layouts use by name.
import './SkeletonPlayer.ts';

export type LayoutClass<V extends View, R> = Constructor<V & LayoutFields<R>> & { readonly uiView: R };

/**
 * Creates a class from a layout and registers it under its full name. The constructor builds all nodes. Named nodes and
 * animations become typed fields.
 */
export function defineLayout<V extends View, const R extends LayoutRecord>(base: Constructor<V>, fullName: `ui.${'ani' | 'item' | 'view'}.${string}UI`, record: R & WithAnimated<R>): LayoutClass<V, R> {
  const Base = base as Constructor<View>;
  class Layout extends Base {
    static readonly uiView = record;

    // TypeScript requires `any[]` for the constructor of a mixin.
    // eslint-disable-next-line @typescript-eslint/no-explicit-any
    constructor(...args: any[]) {
      super(...args);
      buildLayout(this, record);
    }
  }
  classes.register(fullName, Layout);
  return Layout as unknown as LayoutClass<V, R>;
}
