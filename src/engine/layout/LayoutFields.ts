import type { Box } from '../ui/Box.ts';
import type { List } from '../ui/List.ts';
import type { Node2D } from '../ui/Node2D.ts';
import type { FrameAnimation } from './FrameAnimation.ts';
import type { AnimationRecord, LayoutNode, WidgetClasses } from './LayoutRecord.ts';
import type { WidgetKinds } from './widgetKinds.ts';

type ChildOf<N> = N extends { readonly child: readonly (infer C)[] } ? C : never;

/** The cell of a list. Its parts become fields of each cell, not of the layout. */
type CellRecord = { readonly props: { readonly renderType: 'render' } };

type NodesBelow<N> = N extends { readonly child: readonly (infer C)[] } ? Exclude<C, CellRecord> | NodesBelow<Exclude<C, CellRecord>> : never;

type Widgets = WidgetClasses & WidgetKinds;

type WidgetOf<N> = N extends { readonly props: { readonly runtime: infer Name extends keyof Widgets } }
  ? Widgets[Name]
  : N extends { readonly type: 'List' }
    ? List<CellOf<Extract<ChildOf<N>, CellRecord>>>
    : N extends { readonly type: infer Name extends keyof Widgets }
      ? Widgets[Name]
      : Box;

type CellOf<N> = [N] extends [never] ? Node2D : WidgetOf<N> & { readonly [P in NodesBelow<N> as Literal<NameOf<P>>]: WidgetOf<P> };

type Named = { readonly props: { readonly var: string } };

/** A name that the compiler knows exactly. Other names don't become fields. */
type Literal<Name> = Name extends string ? (string extends Name ? never : Name) : never;

type AnimationOf<R> = R extends { readonly animations: readonly (infer A extends { readonly name: string })[] } ? A : never;

/** The fields of a layout's class: its named nodes and animations. */
export type LayoutFields<R> = {
  readonly [N in Extract<NodesBelow<R>, Named> as Literal<N['props']['var']>]: WidgetOf<N>;
} & {
  readonly [A in AnimationOf<R> as Literal<A['name']>]: FrameAnimation;
};

/** The name by which animations, and the cells of lists, refer to a node. */
type NameOf<N> = N extends { readonly props: { readonly var: infer Name } }
  ? Name
  : N extends { readonly props: { readonly name: infer Name } }
    ? Name
    : // Nodes that come from a function may have any name.
      LayoutNode extends N
      ? string
      : never;

/** Makes sure that animations only refer to nodes that exist in the layout. */
export interface WithAnimated<R> {
  readonly animations?: readonly AnimationRecord<NameOf<R | NodesBelow<R>>>[];
}
