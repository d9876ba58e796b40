import { EffectMaterial } from '../../engine/materials/EffectMaterial.ts';
import { LitMaterial, RenderMode } from '../../engine/materials/LitMaterial.ts';
import type { Material } from '../../engine/materials/Material.ts';
import { tween } from '../../engine/time/tween.ts';
import type { Looks } from './MaterialCache.ts';
import { PerspectiveMaterial } from './PerspectiveMaterial.ts';
import { XRayEffectMaterial } from './XRayEffectMaterial.ts';
import { XRayMaterial } from './XRayMaterial.ts';

/** Render queue after all solid things: what is seen through walls needs their depth. */
export const AFTER_WALLS = 2002;

/** The looks of a mesh with this material. Only some kinds of material can be seen through walls. */
export function makeLooks(own: Material): Looks {
  const looks = copyLooks(own);
  for (const look of [looks.PerMat, looks.XRayMat, looks.PerXrayMat]) if (look !== own) look.renderQueue = AFTER_WALLS;
  return looks;
}

function copyLooks(own: Material): Looks {
  if (own instanceof LitMaterial) {
    return {
      DefaultMat: own,
      PerMat: new PerspectiveMaterial().copySurface(own),
      XRayMat: new XRayMaterial().copySurface(own),
      PerXrayMat: new XRayEffectMaterial().copySurface(own),
    };
  }
  if (!(own instanceof EffectMaterial)) return { DefaultMat: own, PerMat: own, XRayMat: own, PerXrayMat: own };
  const through = new PerspectiveMaterial();
  const veiled = new XRayEffectMaterial();
  through.albedoColor = own.color.clone();
  veiled.albedoColor = own.color.clone();
  veiled.albedoColor.a = 0.5;
  return { DefaultMat: own, PerMat: through, XRayMat: veiled, PerXrayMat: veiled };
}

/** Resets a model's materials after a match, before another figure uses them. */
export function resetLooks({ DefaultMat: own, PerMat: through, XRayMat, PerXrayMat }: Looks): void {
  tween.clearAll(own);
  if (own instanceof LitMaterial) {
    own.albedoColorA = 1;
    own.renderMode = RenderMode.OPAQUE;
    if (through instanceof LitMaterial) through.albedoColorA = 1;
  } else if (own instanceof EffectMaterial) {
    tween.clearAll(own.color);
    own.color.a = 0.2;
  }
  for (const look of [own, through, XRayMat, PerXrayMat]) look.renderQueue = AFTER_WALLS;
}
