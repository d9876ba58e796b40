import { reportOnce } from '../core/report.ts';
import { List } from '../ui/List.ts';
import type { Node2D } from '../ui/Node2D.ts';
import type { View } from '../ui/View.ts';
import { FrameAnimation } from './FrameAnimation.ts';
import type { AnimationRecord, LayoutNode, LayoutRecord, NodeProps } from './LayoutRecord.ts';
import { widgetClass } from './widgetKinds.ts';

/** Properties that steer the building, or that the records carry for the editor they came from. */
const NOT_SET = new Set(['var', 'renderType', 'runtime', 'drawCallOptimize', 'styleSkin']);

const ONCE = 1;
const LOOPING = 2;

/** Builds a layout's whole tree into a view. */
export function buildLayout(view: View, record: LayoutRecord): void {
  const nodes = new Map<string, Node2D>();
  know(view, record.props, nodes);
  setProps(view, record.props);
  for (const child of record.child ?? []) buildNode(child, view, view, nodes);
  for (const animation of record.animations ?? []) addAnimation(view, animation, nodes);
}

function buildNode(record: LayoutNode, parent: Node2D, owner: View, nodes: Map<string, Node2D>): void {
  const { props } = record;
  if (props?.renderType === 'render' && parent instanceof List) {
    parent.itemRender = () => buildCell(record);
    return;
  }
  const node = makeNode(record);
  if (props?.var) setField(owner, props.var, node);
  know(node, props, nodes);
  if (props?.renderType === 'mask') parent.mask = node;
  parent.addChild(node);
  for (const child of record.child ?? []) buildNode(child, node, owner, nodes);
}

/** Animations find a node by its field, or else by its name. */
function know(node: Node2D, props: NodeProps | undefined, nodes: Map<string, Node2D>): void {
  const name = props?.var ?? props?.name;
  if (name) nodes.set(name, node);
}

/** Cells are many, so their parts are no fields: whoever draws a cell finds them by name. */
function buildCell(record: LayoutNode): Node2D {
  const node = makeNode(record);
  for (const child of record.child ?? []) {
    const part = node.addChild(buildCell(child));
    if (child.props?.renderType === 'mask') node.mask = part;
  }
  return node;
}

function makeNode({ type, props }: LayoutNode): Node2D {
  const node = new (widgetClass(type, props?.runtime))();
  setProps(node, props);
  return node;
}

function setProps(node: Node2D, props: NodeProps | undefined): void {
  for (const key in props) {
    if (NOT_SET.has(key)) continue;
    if (key in node) (node as unknown as Record<string, unknown>)[key] = props[key];
    else reportOnce(`property ${key}`, `A layout sets "${key}", which its widget doesn't have.`, props);
  }
}

function addAnimation(view: View, record: AnimationRecord, nodes: ReadonlyMap<string, Node2D>): void {
  const animation = new FrameAnimation(record, nodes);
  setField(view, record.name, animation);
  view.animations.push(animation);
  if (record.action === ONCE) animation.play();
  if (record.action === LOOPING) animation.play(0, true);
}

function setField(view: View, name: string, value: unknown): void {
  if (name in view) reportOnce(`field ${name}`, `A layout names one of its parts "${name}", which its class has already.`);
  (view as unknown as Record<string, unknown>)[name] = value;
}
