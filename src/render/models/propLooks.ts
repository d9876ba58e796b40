import { LitMaterial } from '../../engine/materials/LitMaterial.ts';
import type { Material } from '../../engine/materials/Material.ts';
import { AFTER_WALLS } from '../../world/materials/looks.ts';
import { PerspectiveUnlitMaterial } from '../../world/materials/PerspectiveUnlitMaterial.ts';
import type { Looks } from '../../world/materials/MaterialCache.ts';

/** The materials of a prop on the floor. One of them glows through walls, for players who can sense props. */
export function makePropLooks(own: Material): Looks {
  const through = new PerspectiveUnlitMaterial();
  if (own instanceof LitMaterial) through.copySurface(own);
  through.renderQueue = AFTER_WALLS;
  return { DefaultMat: own, PerMat: own, XRayMat: own, PerXrayMat: through };
}
