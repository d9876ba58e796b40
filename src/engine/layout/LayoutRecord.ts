/** A node of a layout and all below it. Later children lie above earlier ones. */
export interface LayoutNode {
  /** A widget kind, or any name beside a `runtime`. */
  readonly type: string;
  readonly props?: NodeProps;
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
  /** The field of the layout that holds the node, or that of its cell in a list. Animations know the node by it. */
  readonly var?: string;
  /** By which it's found among its parent's children. Animations and the fields of cells use it if there is no `var`. */
  readonly name?: string;
  /** "mask": clips its parent. "render": the cell of its parent list. */
  readonly renderType?: string;
  /** The class to make instead of `type`: a registered script, a layout or a widget kind. */
  readonly runtime?: string;
  readonly [property: string]: unknown;
}

export interface AnimationRecord<Target = string> {
  /** The field of the layout that holds the animation. */
  readonly name: string;
  readonly frameRate?: number;
  /** 0: waits, 1: plays once as soon as it's built, 2: loops from then on. */
  readonly action?: number;
  readonly nodes: readonly AnimatedNode<Target>[];
}

export interface AnimatedNode<Target = string> {
  /** The `var` or `name` of a node. */
  readonly target: Target;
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
 * Classes that layouts embed by their registered names. Whoever registers one adds its line beside the class, and every
 * layout knows the type of its field without importing it:
 *
 *     declare module '…/engine/layout/LayoutRecord.ts' { interface WidgetClasses { 'script/component/Rocker': Rocker } }
 */
export interface WidgetClasses {}
