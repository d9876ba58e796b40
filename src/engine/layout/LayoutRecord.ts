/** A node of a layout with its children. Later children are drawn above earlier ones. */
export interface LayoutNode {
  /** The kind of widget. With a `runtime` it isn't used. */
  readonly type: string;
  readonly props?: NodeProps;
  readonly child?: readonly LayoutNode[];
}

/** The data of a screen, a widget or an effect. */
export interface LayoutRecord extends LayoutNode {
  readonly animations?: readonly AnimationRecord[];
  readonly loadList?: readonly string[];
  readonly loadList3D?: readonly unknown[];
}

/** Properties that control how a node is built. All others are set on the node as they are. */
export interface NodeProps {
  /** The field that holds the node: of the layout, or of the cell if the node is in a list. Animations use this name too. */
  readonly var?: string;
  /** The name for finding the node among its parent's children. Animations and cells use it if there is no `var`. */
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
  /** 0: doesn't start by itself; 1: plays once when the layout is built; 2: loops from then on. */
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
  /** Changes smoothly to the next keyframe's value, instead of keeping its own until then. */
  readonly tween?: boolean;
  readonly tweenMethod?: string;
  readonly target?: number;
  readonly key?: string;
  readonly label?: string | null;
}

/**
 * The types of the classes that are registered by name, so that layouts and `openUI` know them without importing them.
 * `StageConfig.ts` adds all screens and widgets from its lists. Effects that are only a layout add a line next to it:
 *
 *     declare module '…/engine/layout/LayoutRecord.ts' { interface WidgetClasses { 'ui.ani.game_startUI': … } }
 */
export interface WidgetClasses {}
