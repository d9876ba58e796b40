import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import { footShadow } from '../materials/footShadow.ts';
import { RenderQueue } from '../materials/RenderQueue.ts';
import type { CameraView } from './CameraView.ts';
import { footRadius } from './FigureShadow.ts';

/** The height above the floor, so that carpets don't hide the shadow. */
const HEIGHT = 0.045;
const COLOR = new Color();

const place = new Vector3();
const right = new Vector3();
const above = new Vector3();

/** Draws a dark spot under a figure, so that it doesn't seem to float. */
export function castFootShadow(view: CameraView, feet: Vector3, size: number, alpha: number): void {
  const radius = footRadius(size);
  place.copy(feet).y += HEIGHT;
  const batch = view.quads.batch(footShadow(), false, RenderQueue.FOOT_SHADOW);
  batch.add(place, right.set(radius, 0, 0), above.set(0, 0, -radius), COLOR, alpha);
}
