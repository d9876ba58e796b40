import type { Container } from 'pixi.js';
import { report } from '../core/report.ts';
import type { NodePicture } from '../ui/Change.ts';
import type { Node2D } from '../ui/Node2D.ts';
import type { SharedDrawing } from './SharedContext.ts';

/** The picture of a node, as the tree knows it. */
export interface DrawnNode extends NodePicture {
  readonly container: Container;
  update(): void;
}

export type PictureMaker = (node: Node2D, tree: PictureTree) => DrawnNode;

/** The drawn side of the 2D tree: makes pictures of nodes and brings those up to date whose nodes have changed. */
export class PictureTree {
  /** Device pixels for one unit of the stage. */
  unit = 1;
  /** Pictures that look at the stage before each drawing. */
  readonly watching = new Set<{ beforeDrawing(): void }>();
  /** Whoever else draws with the context. */
  readonly shared = new Set<SharedDrawing>();
  private readonly changed: DrawnNode[] = [];

  constructor(private readonly makers: Readonly<Record<string, PictureMaker>>) {}

  of(node: Node2D): DrawnNode {
    if (node.picture) return node.picture as DrawnNode;
    const make = node.shared ? this.makers['shared']! : (this.makers[node.pictureKind] ?? this.makers['plain']!);
    return make(node, this);
  }

  add(picture: DrawnNode): void {
    this.changed.push(picture);
  }

  /** Costs nothing for nodes that haven't changed. */
  update(): void {
    // Drawing a node may bring new ones in; they join the end of the list.
    for (let i = 0; i < this.changed.length; i++) this.bring(this.changed[i]!);
    this.changed.length = 0;
    for (const watcher of this.watching) watcher.beforeDrawing();
  }

  /** One node that can't be drawn must not take the others with it. */
  private bring(picture: DrawnNode): void {
    try {
      picture.update();
    } catch (error) {
      report(error, 'A node could not be drawn');
    }
  }
}
