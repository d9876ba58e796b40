import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import { footShadow } from '../materials/footShadow.ts';
import { RenderQueue } from '../materials/RenderQueue.ts';
import { footRadius } from './FigureShadow.ts';
import type { View } from './View.ts';

/** Lifted so that carpets don't swallow it. */
const HEIGHT = 0.045;
const COLOR = new Color();

const place = new Vector3();
const right = new Vector3();
const above = new Vector3();

/** A dark spot on the ground, so that a figure stands there and doesn't float. */
export function castFootShadow(view: View, feet: Vector3, size: number, alpha: number): void {
  const radius = footRadius(size);
  place.copy(feet).y += HEIGHT;
  const batch = view.quads.batch(footShadow(), false, RenderQueue.FOOT_SHADOW);
  batch.add(place, right.set(radius, 0, 0), above.set(0, 0, -radius), COLOR, alpha);
}
