import { CanvasTexture, PlaneGeometry } from 'three';
import { Pile, standing } from './Pile.ts';
import { canvas, softSpot } from './softSpot.ts';
import type { Place } from './stage.ts';

/** Adds a contact shadow where something touches the ground. `wide` is half its width in metres. */
export async function touch([x, y, z]: Place, wide: number): Promise<void> {
  const dark = canvas(64, 64);
  softSpot(dark, [32, 32], [32, 32], [2, 3, 12]);
  const spot = new Pile();
  spot.add(new PlaneGeometry(wide * 2, wide * 2), standing(x, y + 0.03, z, { back: -Math.PI / 2 }));
  await spot.stand(new CanvasTexture(dark.canvas), { look: 'unlit', alpha: 0.9 });
}
