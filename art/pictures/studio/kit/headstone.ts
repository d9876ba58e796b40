import { BoxGeometry, CanvasTexture, ExtrudeGeometry, Shape, SRGBColorSpace, type Matrix4 } from 'three';
import { Random } from '../../../../src/engine/core/random.ts';
import { FONT_FAMILY } from '../../../../src/engine/host/gameFont.ts';
import { Pile, standing } from './Pile.ts';
import { canvas, softSpot } from './softSpot.ts';

/** In metres. */
const [WIDTH, HEIGHT, DEPTH, BEVEL, FOOT] = [0.77, 1.17, 0.14, 0.03, 0.18];
/** The size of its texture in pixels. The lowest rows belong to the foot. */
const [ACROSS, UP] = [512, 768];
const MIDDLE = ACROSS / 2;

/** Adds a gravestone with a winged skull and worn letters. Its front faces +z. */
export async function headstone(stands: Matrix4): Promise<void> {
  const half = WIDTH / 2 - BEVEL;
  const outline = new Shape().moveTo(-half, 0).lineTo(-half, HEIGHT - half).absarc(0, HEIGHT - half, half, Math.PI, 0, true).lineTo(half, 0);
  const slab = new ExtrudeGeometry(outline, { depth: DEPTH, bevelSize: BEVEL, bevelThickness: BEVEL, bevelSegments: 2, curveSegments: 20 });
  const pile = new Pile();
  pile.add(slab, stands.clone().multiply(standing(0, FOOT, -DEPTH / 2)), undefined, at => [at.x / WIDTH + 0.5, at.y / HEIGHT]);
  pile.add(new BoxGeometry(WIDTH * 1.22, FOOT, DEPTH * 2.8), stands.clone().multiply(standing(0, FOOT / 2, 0)), [0.8, 0.8, 0.85], at => [at.x * 0.8 + 0.5, (at.y + FOOT) * 0.14]);
  await pile.stand(Object.assign(new CanvasTexture(carved().canvas), { colorSpace: SRGBColorSpace, anisotropy: 8 }));
}

function carved(): CanvasRenderingContext2D {
  const chance = new Random(11);
  const draw = canvas(ACROSS, UP);
  draw.fillStyle = '#6f7188';
  draw.fillRect(0, 0, ACROSS, UP);
  const spots = (count: number, widest: number, colour: readonly number[], lowest: number, alpha: number) => {
    for (let i = 0; i < count; i++) {
      const size = chance.range(widest / 12, widest);
      softSpot(draw, [chance.range(0, ACROSS), UP - lowest * chance.next()], [size, size * chance.range(0.4, 1)], colour, chance.range(0.2, 1) * alpha);
    }
  };
  spots(130, 70, [38, 38, 62], UP, 0.3);
  spots(130, 40, [164, 166, 188], UP, 0.2);
  // Engraved shapes have a bright lower edge.
  for (const [down, colour] of [[4, '#b4b6cc'], [0, '#1d1c30']] as const) {
    draw.save();
    draw.translate(0, down);
    Object.assign(draw, { strokeStyle: colour, fillStyle: colour, lineCap: 'round', lineJoin: 'round' });
    carve(draw);
    draw.restore();
  }
  spots(26, 46, [112, 114, 138], 380, 0.5); // worn
  spots(50, 34, [58, 88, 66], 200, 0.45); // moss
  return draw;
}

function carve(draw: CanvasRenderingContext2D): void {
  draw.lineWidth = 9;
  draw.beginPath();
  draw.arc(MIDDLE, 256, 208, Math.PI, 0);
  draw.lineTo(MIDDLE + 208, 700);
  draw.lineTo(MIDDLE - 208, 700);
  draw.closePath();
  draw.stroke();

  // The skull and its wings are drawn over their dark outline.
  for (const [colour, more] of [[draw.fillStyle, 7], ['#9698b2', 0]] as const) {
    draw.save();
    draw.fillStyle = colour;
    for (const side of [-1, 1])
      for (const [y, long, drop] of [[238, 92, 26], [210, 118, 4], [180, 140, -22]] as const) {
        draw.beginPath();
        draw.moveTo(MIDDLE, y - 24 - more);
        draw.quadraticCurveTo(MIDDLE + side * long * 0.8, y - 40 + drop * 0.4 - more, MIDDLE + side * (44 + long + more), y + drop);
        draw.quadraticCurveTo(MIDDLE + side * long * 0.8, y + 14 + drop * 0.4 + more, MIDDLE, y + 16 + more);
        draw.fill();
      }
    draw.restore();
  }
  for (const [colour, more] of [[draw.fillStyle, 9], ['#a8aac2', 0]] as const) {
    draw.save();
    draw.fillStyle = colour;
    draw.beginPath();
    draw.ellipse(MIDDLE, 196, 54 + more, 52 + more, 0, 0, 2 * Math.PI);
    draw.roundRect(MIDDLE - 29 - more, 230, 58 + 2 * more, 44 + more, 10);
    draw.fill();
    draw.restore();
  }
  for (const side of [-1, 1]) {
    draw.beginPath();
    draw.ellipse(MIDDLE + side * 23, 204, 15, 18, side * 0.2, 0, 2 * Math.PI);
    draw.fill();
  }
  for (const x of [-14, 0, 14]) draw.fillRect(MIDDLE + x - 2, 252, 4, 22);
  draw.fillRect(MIDDLE - 4, 228, 8, 12);

  draw.textAlign = 'center';
  draw.font = `700 128px ${FONT_FAMILY}`;
  draw.fillText('R·I·P', MIDDLE, 430);
  draw.lineWidth = 7;
  for (const [y, half] of [[490, 150], [540, 118], [590, 140]] as const)
    for (let x = -half; x < half; x += 30) {
      draw.beginPath();
      draw.moveTo(MIDDLE + x, y);
      draw.lineTo(MIDDLE + x + 15 + 6 * Math.sin(x + y), y + 3 * Math.sin(x * 3));
      draw.stroke();
    }
}
