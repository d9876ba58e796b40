import type { Texture } from '../assets/Texture.ts';
import type { MaterialRecord } from '../scene/PrefabRecord.ts';
import { EffectMaterial } from './EffectMaterial.ts';
import { blendMipmaps, useAnisotropy } from './graphicsTexture.ts';
import { LitMaterial, RenderMode } from './LitMaterial.ts';
import type { Material } from './Material.ts';
import type { PassStates } from './PassStates.ts';
import { readColor } from './readColor.ts';
import type { Look } from './surfaceShader.ts';

const LIT_KINDS: Partial<Record<MaterialRecord['kind'], Look>> = {
  figure: 'lit',
  unlit: 'unlit',
  crystal: 'crystal',
  water: 'water',
  pool: 'pool',
  leaves: 'leaves',
};

const BLENDS: Partial<Record<MaterialRecord['kind'], PassStates['blend']>> = { glow: 'add', beam: 'veil' };

/** Creates a material from its record. `picture` returns the textures that the record names. */
export function makeMaterial(name: string, record: MaterialRecord, picture: (file: string | undefined) => Texture | null): Material {
  const look = record.kind === 'baked' ? bakedLook(record) : LIT_KINDS[record.kind];
  const material = look ? makeLit(look, record) : new EffectMaterial(BLENDS[record.kind], record.doubleSided);
  material.name = name;
  const { surface } = material;
  surface.map = picture(record.map);
  if (surface.map && record.kind === 'baked') {
    useAnisotropy(surface.map);
    if (!record.yields || record.broad) blendMipmaps(surface.map);
  }
  surface.glowMap = picture(record.glowMap);
  surface.lightMap = picture(record.lightMap);
  surface.uniforms.uLightScale.value = record.lightMapScale ?? 1;
  surface.uniforms.uGloss.value = record.gloss ?? 0;
  surface.uniforms.uClearWithin.value = record.clearWithin ?? 0;
  if (record.fog === false) surface.uniforms.uFogged.value = 0;
  if (record.scroll) surface.uniforms.uScroll.value.fromArray(record.scroll);
  const color = readColor(record.color, record.opacity);
  if (material instanceof LitMaterial) material.albedoColor = color;
  else if (material instanceof EffectMaterial) material.color = color;
  return material;
}

function bakedLook({ gloss, yields }: MaterialRecord): Look {
  return gloss ? 'polished' : yields ? 'yielding' : 'baked';
}

function makeLit(look: Look, { alphaTest, opacity = 1, doubleSided = false }: MaterialRecord): LitMaterial {
  const material = new LitMaterial();
  material.ownLook = look;
  material.isDoubleSided = doubleSided;
  if (opacity < 1 || look === 'pool') material.renderMode = RenderMode.TRANSPARENT;
  else if (alphaTest !== undefined) {
    material.renderMode = RenderMode.CUTOUT;
    material.surface.uniforms.uAlphaTest.value = alphaTest;
  }
  return material;
}
