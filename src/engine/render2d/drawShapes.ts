import type { Graphics } from 'pixi.js';
import { DEGREE } from '../math/degree.ts';
import { pieSweep, type Shape } from '../ui/Graphics2D.ts';

export function drawShapes(graphics: Graphics, shapes: readonly Shape[]): void {
  graphics.clear();
  for (const shape of shapes) {
    if (shape.kind === 'line') {
      graphics.moveTo(shape.x1, shape.y1).lineTo(shape.x2, shape.y2).stroke({ color: shape.color, width: shape.lineWidth });
    } else {
      outline(graphics, shape);
      if (shape.fill) graphics.fill(shape.fill);
      if (shape.line) graphics.stroke({ color: shape.line, width: shape.lineWidth ?? 1 });
    }
  }
}

function outline(graphics: Graphics, shape: Exclude<Shape, { kind: 'line' }>): void {
  switch (shape.kind) {
    case 'rect':
      graphics.rect(shape.x, shape.y, shape.width, shape.height);
      break;
    case 'circle':
      graphics.circle(shape.x, shape.y, shape.radius);
      break;
    case 'pie': {
      const sweep = pieSweep(shape.start, shape.end);
      if (sweep === 360) graphics.circle(shape.x, shape.y, shape.radius);
      else graphics.moveTo(shape.x, shape.y).arc(shape.x, shape.y, shape.radius, shape.start * DEGREE, (shape.start + sweep) * DEGREE).closePath();
      break;
    }
    case 'poly':
      graphics.poly(shape.points.map((value, i) => value + (i % 2 ? shape.y : shape.x)));
      break;
  }
}
