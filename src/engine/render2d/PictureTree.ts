import { report } from '../core/report.ts';
import type { Node2D } from '../ui/Node2D.ts';
import type { Picture } from './Picture.ts';
import type { SharedDrawing } from './SharedContext.ts';

export type PictureMaker = (node: Node2D, tree: PictureTree) => Picture;

/** The drawn side of the 2D tree: makes pictures of nodes and brings those up to date whose nodes have changed. */
export class PictureTree {
  /** Device pixels for one unit of the stage. */
  unit = 1;
  /** Pictures that look at the stage before each drawing. */
  readonly watching = new Set<{ beforeDrawing(): void }>();
  /** Whoever else draws with the context. */
  readonly shared = new Set<SharedDrawing>();
  private readonly changed: Picture[] = [];

  constructor(private readonly makers: Readonly<Record<string, PictureMaker>>) {}

  of(node: Node2D): Picture {
    if (node.picture) return node.picture as Picture;
    const make = node.shared ? this.makers['shared']! : (this.makers[node.pictureKind] ?? this.makers['plain']!);
    return make(node, this);
  }

  add(picture: Picture): void {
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
  private bring(picture: Picture): void {
    try {
      picture.update();
    } catch (error) {
      report(error, 'A node could not be drawn');
    }
  }
}
