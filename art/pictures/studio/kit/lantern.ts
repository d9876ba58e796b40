import { CanvasTexture, CylinderGeometry } from 'three';
import { Pile, standing } from './Pile.ts';
import { canvas, softSpot } from './softSpot.ts';
import { put, shade, type Place } from './stage.ts';

/** The size of its glass in metres. */
const [RADIUS, HEIGHT] = [0.077, 0.17];
/** The distance from its foot to its centre, in metres. */
const FOOT = 0.15;

/** Adds the hiders' lantern with a burning flame. Its light must be added as a separate lamp. */
export async function lantern([x, y, z]: Place, scale = 1): Promise<void> {
  const middle = y + FOOT * scale;
  shade(await put('i_1001', [x, middle, z], 20, scale), 0.35);
  const flame = new Pile();
  const glass = new CylinderGeometry(RADIUS * scale, RADIUS * scale, HEIGHT * scale, 16);
  flame.add(glass, standing(x, middle - 0.02 * scale, z), undefined, at => [at.z / RADIUS / scale / 2 + 0.5, at.y / HEIGHT / scale + 0.5]);
  await flame.stand(new CanvasTexture(burning()), { look: 'unlit', colour: [1.9, 1.6, 1.3] });
}

function burning(): HTMLCanvasElement {
  const draw = canvas(64, 64);
  draw.fillStyle = '#c8480c';
  draw.fillRect(0, 0, 64, 64);
  softSpot(draw, [32, 40], [40, 38], [255, 150, 40]);
  softSpot(draw, [32, 40], [17, 30], [255, 244, 190]);
  return draw.canvas;
}
