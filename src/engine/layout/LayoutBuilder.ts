import { reportOnce } from '../core/report.ts';
import { List } from '../ui/List.ts';
import type { Node2D } from '../ui/Node2D.ts';
import type { View } from '../ui/View.ts';
import { FrameAnimation } from './FrameAnimation.ts';
import type { AnimationRecord, LayoutNode, LayoutRecord, NodeProps } from './LayoutRecord.ts';
import { widgetClass } from './widgetKinds.ts';

/** Properties that aren't set on the node: they control the building, or have no effect here. */
const NOT_SET = new Set(['var', 'renderType', 'runtime', 'drawCallOptimize', 'styleSkin']);

const ONCE = 1;
const LOOPING = 2;

/** Called for each node that was created from a record. */
type Keep = (node: Node2D, props: NodeProps) => void;

/** Creates all nodes of a layout inside a view. */
export function buildLayout(view: View, record: LayoutRecord): void {
  const nodes = new Map<string, Node2D>([[nameOf(record.props), view]]);
  setProps(view, record.props);
  buildChildren(record, view, (node, props) => {
    nodes.set(nameOf(props), node);
    if (props.var) setField(view, props.var, node);
  });
  for (const animation of record.animations ?? []) addAnimation(view, animation, nodes);
}

function buildChildren(record: LayoutNode, parent: Node2D, keep: Keep): void {
  for (const child of record.child ?? []) {
    const { props } = child;
    if (props?.renderType === 'render' && parent instanceof List) {
      parent.itemRender = () => buildCell(child);
      continue;
    }
    const node = makeNode(child);
    if (props) keep(node, props);
    if (props?.renderType === 'mask') parent.mask = node;
    parent.addChild(node);
    buildChildren(child, node, keep);
  }
}

/** Creates a cell of a list. Its named parts become fields of the cell. */
function buildCell(record: LayoutNode): Node2D {
  const cell = makeNode(record);
  buildChildren(record, cell, (part, props) => {
    const name = nameOf(props);
    if (name) setField(cell, name, part);
  });
  return cell;
}

/** The name by which animations and cells refer to a node; an empty string if it has none. */
function nameOf(props: NodeProps | undefined): string {
  return props?.var ?? props?.name ?? '';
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

function setField(owner: Node2D, name: string, value: unknown): void {
  if (name in owner) reportOnce(`field ${name}`, `A layout names a part "${name}", but its class already has a member with that name.`);
  (owner as unknown as Record<string, unknown>)[name] = value;
}
