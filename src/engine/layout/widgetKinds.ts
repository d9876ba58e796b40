import { classes, type Constructor } from '../core/classes.ts';
import { reportOnce } from '../core/report.ts';
import { Box } from '../ui/Box.ts';
import { Circle } from '../ui/Circle.ts';
import { FontClip } from '../ui/FontClip.ts';
import { Image } from '../ui/Image.ts';
import { Label } from '../ui/Label.ts';
import { List } from '../ui/List.ts';
import type { Node2D } from '../ui/Node2D.ts';
import { Panel } from '../ui/Panel.ts';
import { PieImage } from '../ui/PieImage.ts';
import { Poly } from '../ui/Poly.ts';
import { Scene2D } from '../ui/Scene2D.ts';
import { Sprite } from '../ui/Sprite.ts';
import { TextInput } from '../ui/TextInput.ts';
import { TextNode } from '../ui/TextNode.ts';
import { View } from '../ui/View.ts';
import { ViewStack } from '../ui/ViewStack.ts';

const kinds = {
  Image,
  PieImage,
  Label,
  Box,
  Sprite,
  Panel,
  List,
  FontClip,
  TextInput,
  ViewStack,
  Circle,
  Poly,
  Text: TextNode,
  TextNode,
  View,
  Scene: Scene2D,
};

/** The built-in kinds of widgets. */
export type WidgetKinds = { [K in keyof typeof kinds]: InstanceType<(typeof kinds)[K]> };

/** The class for a node of a layout. If it's unknown, a plain box is used, so that at least the children are visible. */
export function widgetClass(type: string, runtime?: string): Constructor<Node2D> {
  const named = runtime ? (classes.find<Node2D>(runtime) ?? kindOf(runtime)) : undefined;
  if (runtime && !named) reportOnce(`runtime ${runtime}`, `A layout embeds "${runtime}", which isn't registered.`);
  if (named) return named;
  const kind = kindOf(type) ?? classes.find<Node2D>(type);
  if (!kind && !runtime) reportOnce(`widget ${type}`, `A layout has a "${type}", which isn't a widget.`);
  return kind ?? Box;
}

function kindOf(name: string): Constructor<Node2D> | undefined {
  return Object.hasOwn(kinds, name) ? kinds[name as keyof typeof kinds] : undefined;
}
