import type { Box } from '../ui/Box.ts';
import type { Circle } from '../ui/Circle.ts';
import type { FontClip } from '../ui/FontClip.ts';
import type { Image } from '../ui/Image.ts';
import type { Label } from '../ui/Label.ts';
import type { List } from '../ui/List.ts';
import type { Panel } from '../ui/Panel.ts';
import type { Poly } from '../ui/Poly.ts';
import type { Scene2D } from '../ui/Scene2D.ts';
import type { Sprite } from '../ui/Sprite.ts';
import type { TextInput } from '../ui/TextInput.ts';
import type { TextNode } from '../ui/TextNode.ts';
import type { View } from '../ui/View.ts';
import type { ViewStack } from '../ui/ViewStack.ts';
import type { FrameAnimation } from './FrameAnimation.ts';
import type { SkeletonPlayer } from './SkeletonPlayer.ts';

/** A node of a layout and all below it. Later children lie above earlier ones. */
export interface LayoutNode {
  /** A widget kind, or any name beside a `runtime`. */
  readonly type: string;
  readonly props?: NodeProps;
  /** By which animations find the node; unique in the layout. */
  readonly compId?: number;
  readonly child?: readonly LayoutNode[];
}

/** A screen, a widget or an effect as data. */
export interface LayoutRecord extends LayoutNode {
  readonly animations?: readonly AnimationRecord[];
  readonly loadList?: readonly string[];
  readonly loadList3D?: readonly unknown[];
}

/** What steers the building of a node; everything else is set on it as it stands. */
export interface NodeProps {
  /** The field of the layout that holds the node. */
  readonly var?: string;
  readonly name?: string;
  /** "mask": clips its parent. "render": the cell of its parent list. */
  readonly renderType?: string;
  /** The class to make instead of `type`: a registered script, a layout or a widget kind. */
  readonly runtime?: string;
  readonly [property: string]: unknown;
}

export interface AnimationRecord {
  /** The field of the layout that holds the animation. */
  readonly name: string;
  readonly id?: number;
  readonly frameRate?: number;
  /** 0: waits, 1: plays once as soon as it's built, 2: loops from then on. */
  readonly action?: number;
  readonly nodes: readonly AnimatedNode[];
}

export interface AnimatedNode {
  readonly target: number;
  readonly keyframes: Readonly<Record<string, readonly KeyframeRecord[]>>;
}

export interface KeyframeRecord {
  readonly index: number;
  readonly value: unknown;
  /** Runs to the next keyframe's value instead of holding its own. */
  readonly tween?: boolean;
  readonly tweenMethod?: string;
  readonly target?: number;
  readonly key?: string;
  readonly label?: string | null;
}

/**
 * Classes that layouts embed by `runtime`. Whoever registers one adds its line beside the class, and every layout knows
 * the type of its field without importing it:
 *
 *     declare module '…/engine/layout/LayoutRecord.ts' { interface WidgetClasses { 'script/component/Rocker': Rocker } }
 */
export interface WidgetClasses {}

/** The layer's own widgets by their kinds. */
export interface WidgetKinds {
  Image: Image;
  Label: Label;
  Box: Box;
  Sprite: Sprite;
  Panel: Panel;
  List: List;
  FontClip: FontClip;
  TextInput: TextInput;
  ViewStack: ViewStack;
  Circle: Circle;
  Poly: Poly;
  Text: TextNode;
  TextNode: TextNode;
  SkeletonPlayer: SkeletonPlayer;
  View: View;
  Scene: Scene2D;
}

type NodesBelow<N> = N extends { readonly child: readonly (infer C)[] } ? C | NodesBelow<C> : never;

type WidgetOf<N> = N extends { readonly props: { readonly runtime: infer P extends keyof WidgetClasses } }
  ? WidgetClasses[P]
  : N extends { readonly props: { readonly runtime: infer K extends keyof WidgetKinds } }
    ? WidgetKinds[K]
    : N extends { readonly type: infer K extends keyof WidgetKinds }
      ? WidgetKinds[K]
      : Box;

type Named = { readonly props: { readonly var: string } };

/** A written-out name; a name that the compiler can't read makes no field. */
type Literal<Name> = Name extends string ? (string extends Name ? never : Name) : never;

/** The named nodes and animations of a layout, as its class has them. */
export type LayoutFields<R> = {
  readonly [N in Extract<NodesBelow<R>, Named> as Literal<N['props']['var']>]: WidgetOf<N>;
} & {
  readonly [A in R extends { readonly animations: readonly (infer A extends { readonly name: string })[] } ? A : never as Literal<A['name']>]: FrameAnimation;
};
