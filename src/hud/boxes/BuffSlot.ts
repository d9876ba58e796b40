import { Image } from '../../engine/ui/Image.ts';
import { Node2D } from '../../engine/ui/Node2D.ts';

export const BUFF_SIZE = 50;

const HALF = BUFF_SIZE / 2;
/** Half the size of the part that is darkened. The frame around it stays bright. */
const INNER = HALF - 4.5;
const maskColor = '#000000';
/** Steps of a full turn. Finer ones wouldn't be visible at this size. */
const STEPS = 90;
/** The square's corners, clockwise from the top, each after its share of a full turn. */
const CORNERS = [
  [0.125, INNER, -INNER],
  [0.375, INNER, INNER],
  [0.625, -INNER, INNER],
  [0.875, -INNER, -INNER],
] as const;

/** The icon of one buff. */
export class BuffSlot extends Image {
  readonly shade = this.addChild(new Node2D());
  private step = -1;

  constructor() {
    super();
    this.size(BUFF_SIZE, BUFF_SIZE);
    this.visible = false;
    this.shade.alpha = 0.7;
  }

  /** Darkens this share of the icon, clockwise from the top; −1: nothing. */
  darken(share: number): void {
    const step = share < 0 ? -1 : Math.round(Math.min(1, share) * STEPS);
    if (step === this.step) return;
    this.step = step;
    this.shade.visible = step > 0;
    this.shade.graphics.clear();
    if (step > 0) this.shade.graphics.drawPoly(HALF, HALF, outline(step / STEPS), maskColor);
  }

  clear(): void {
    this.visible = false;
    this.skin = '';
    this.darken(-1);
  }
}

/** The polygon of the dark part: from the centre to the top, along the edge, and back. */
function outline(share: number): number[] {
  const angle = share * Math.PI * 2;
  const [x, y] = [Math.sin(angle), -Math.cos(angle)];
  const reach = INNER / Math.max(Math.abs(x), Math.abs(y));
  return [0, 0, 0, -INNER, ...CORNERS.filter(([after]) => after < share).flatMap(([, cornerX, cornerY]) => [cornerX, cornerY]), x * reach, y * reach];
}
