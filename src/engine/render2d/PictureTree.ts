import type { Container } from 'pixi.js';
import { report } from '../core/report.ts';
import type { NodePicture } from '../ui/Change.ts';
import type { Node2D } from '../ui/Node2D.ts';
import type { SharedDrawing } from './SharedContext.ts';

/** The picture of a node. */
export interface DrawnNode extends NodePicture {
  readonly container: Container;
  update(): void;
}

export type PictureMaker = (node: Node2D, tree: PictureTree) => DrawnNode;

/** Creates the pictures of nodes, and updates those whose nodes have changed. */
export class PictureTree {
  /** Physical pixels per unit of the stage. */
  unit = 1;
  /** Pictures that must be checked before each frame. */
  readonly watching = new Set<{ beforeDrawing(): void }>();
  /** Everything else that draws with the same WebGL context. */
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

  /** Updates only what has changed. */
  update(): void {
    // An update may add new nodes to the end of the list.
    for (let i = 0; i < this.changed.length; i++) this.bring(this.changed[i]!);
    this.changed.length = 0;
    for (const watcher of this.watching) watcher.beforeDrawing();
  }

  /** An error in one node mustn't stop the others. */
  private bring(picture: DrawnNode): void {
    try {
      picture.update();
    } catch (error) {
      report(error, 'A node could not be drawn');
    }
  }
}
