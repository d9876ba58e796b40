import { Container, Graphics, type Filter } from 'pixi.js';
import { DEGREE } from '../math/degree.ts';
import { Change, type NodePicture } from '../ui/Change.ts';
import type { Node2D } from '../ui/Node2D.ts';
import { drawShapes } from './drawShapes.ts';
import { makeFilters, wholeStyle } from './filters.ts';
import { maskEffect, shapeEffect, type MaskEffect } from './masks.ts';
import type { PictureTree } from './PictureTree.ts';

const BLENDING = { normal: 'inherit', lighter: 'add', 'destination-out': 'erase' } as const;

/** Draws a node: its shapes, then its children. Subclasses draw something of their own beneath them. */
export class Picture implements NodePicture {
  readonly container = new Container();
  private shapes?: Graphics;
  /** Contains the children if the node clips them. */
  private window?: Container;
  private clip?: Graphics;
  private mask?: MaskEffect;
  private masking: Node2D | null = null;
  /** The picture that uses this one as its mask. */
  private masks?: Picture;
  private styled = '';
  private filters: Filter[] = [];
  private width = NaN;
  private height = NaN;

  constructor(
    readonly node: Node2D,
    protected readonly tree: PictureTree,
  ) {
    node.picture = this;
    node.changes = Change.ALL;
    tree.add(this);
  }

  markChanged(): void {
    this.tree.add(this);
  }

  update(): void {
    const { node } = this;
    const { changes } = node;
    node.changes = 0;
    if (node.destroyed) return;
    const isResized = (changes & Change.PLACE) !== 0 && this.place();
    if (changes & Change.CONTENT) {
      this.drawOwn();
      this.drawShapes();
    } else if (isResized) {
      this.resized(this.width, this.height);
    }
    if (changes & Change.LOOK) this.style();
    if (changes & (Change.CHILDREN | Change.CONTENT)) this.arrange();
  }

  destroy(): void {
    // The node that this one masked may have another mask by now.
    if (this.masks?.masking === this.node) this.masks.dropMask();
    this.dropMask();
    for (const filter of this.filters) filter.destroy();
    this.container.removeFromParent();
    this.container.removeChildren();
    this.container.destroy();
    this.shapes?.destroy();
    this.window?.removeChildren();
    this.window?.destroy();
    this.clip?.destroy();
  }

  /** What the node itself shows, beneath its shapes and children. */
  protected get own(): Container | undefined {
    return undefined;
  }

  protected drawOwn(): void {}

  protected resized(_width: number, _height: number): void {}

  /** Updates the position. Returns whether the size has changed too. */
  private place(): boolean {
    const { node, container } = this;
    container.position.set(node.x, node.y);
    container.pivot.set(node.pivotX, node.pivotY);
    container.scale.set(node.scaleX, node.scaleY);
    container.rotation = node.rotation * DEGREE;
    container.skew.set(node.skewX * DEGREE, node.skewY * DEGREE);
    const { width, height } = node;
    if (node.clipsChildren) this.clipTo(width, height);
    const isResized = width !== this.width || height !== this.height;
    this.width = width;
    this.height = height;
    return isResized;
  }

  private drawShapes(): void {
    if (!this.node.hasGraphics && !this.shapes) return;
    drawShapes((this.shapes ??= new Graphics()), this.node.graphics.shapes);
  }

  private style(): void {
    const { node, container } = this;
    container.visible = node.visible && node.active;
    container.alpha = node.alpha;
    container.blendMode = BLENDING[node.blendMode];
    this.styleWhole();
    if (node.mask !== this.masking) this.maskWith(node.mask);
  }

  /**
   * Filters are expensive to create and rarely change, while alpha changes in each frame of a fade. So filters are only
   * replaced if necessary.
   */
  private styleWhole(): void {
    const { node, tree } = this;
    const style = wholeStyle(node, tree.unit);
    if (style === this.styled) return;
    this.styled = style;
    for (const filter of this.filters) filter.destroy();
    this.filters = makeFilters(node, tree.unit);
    this.container.filters = this.filters;
  }

  private maskWith(mask: Node2D | null): void {
    this.dropMask();
    this.masking = mask;
    if (mask && !mask.destroyed) {
      const picture = this.tree.of(mask) as Picture;
      picture.masks = this;
      this.mask = maskEffect(mask, picture.container);
      this.container.setMask({ channel: 'alpha' });
      this.container.addEffect(this.mask);
    }
    this.arrange();
  }

  private dropMask(): void {
    if (!this.mask) return;
    this.container.removeEffect(this.mask);
    this.mask.destroy();
    this.mask = undefined;
  }

  private clipTo(width: number, height: number): void {
    if (!this.window || !this.clip) {
      this.window = new Container();
      this.clip = new Graphics().rect(0, 0, 1, 1).fill(0xffffff);
      this.window.setMask({ channel: 'alpha' });
      this.window.addEffect(shapeEffect(this.clip));
      this.arrange();
    }
    this.clip.scale.set(width, height);
    this.window.position.set(-this.node.scrollX, -this.node.scrollY);
  }

  private arrange(): void {
    const { node, container, window, clip } = this;
    // Nodes that have never been visible need no picture yet: in most screens half of the nodes are hidden.
    const kids = node.childrenInDepth.filter(kid => kid.picture || (kid.visible && kid.active)).map(kid => this.tree.of(kid).container);
    if (node.mask && !node.mask.parent) kids.push(this.tree.of(node.mask).container);
    if (window) fill(window, kids);
    fill(container, [this.own, this.shapes, ...(window ? [window, clip] : kids)].filter(part => part !== undefined));
  }
}

function fill(container: Container, parts: readonly Container[]): void {
  if (parts.length === container.children.length && parts.every((part, i) => part === container.children[i])) return;
  container.removeChildren();
  if (parts.length > 0) container.addChild(...parts);
}
