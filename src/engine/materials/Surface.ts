import { DataTexture, SRGBColorSpace, Vector2, Vector4, type Texture } from 'three';

function plain(value: number): Texture {
  const texture = new DataTexture(new Uint8Array([value, value, value, 255]), 1, 1);
  texture.colorSpace = SRGBColorSpace;
  texture.needsUpdate = true;
  return texture;
}

const WHITE = plain(255);
const BLACK = plain(0);

/** What a material is painted with. All its passes read these values. */
export class Surface {
  readonly uniforms = {
    uMap: { value: WHITE },
    uGlowMap: { value: BLACK },
    uLightMap: { value: WHITE },
    /** How many light units pure white in the light map stands for. */
    uLightScale: { value: 1 },
    /** Linear, and brighter than 1 where it is a light. */
    uColor: { value: new Vector4(1, 1, 1, 1) },
    /** The flat colour of what is seen through walls. */
    uRimColor: { value: new Vector4(1, 0.7, 0.4, 1) },
    /** Colour of the highlight, and how small it is. */
    uSpecular: { value: new Vector4(0, 0, 0, 1) },
    uAlphaTest: { value: 0 },
    /** Texture units a second. */
    uScroll: { value: new Vector2() },
    uGloss: { value: 0 },
  };

  get map(): Texture | null {
    return orNull(this.uniforms.uMap.value);
  }

  set map(value: Texture | null) {
    this.uniforms.uMap.value = value ?? WHITE;
  }

  get glowMap(): Texture | null {
    return orNull(this.uniforms.uGlowMap.value);
  }

  set glowMap(value: Texture | null) {
    this.uniforms.uGlowMap.value = value ?? BLACK;
  }

  set lightMap(value: Texture | null) {
    this.uniforms.uLightMap.value = value ?? WHITE;
  }

  copy(other: Surface): void {
    const { uniforms: to } = this;
    const { uniforms: from } = other;
    to.uMap.value = from.uMap.value;
    to.uGlowMap.value = from.uGlowMap.value;
    to.uLightMap.value = from.uLightMap.value;
    to.uLightScale.value = from.uLightScale.value;
    to.uAlphaTest.value = from.uAlphaTest.value;
    to.uScroll.value.copy(from.uScroll.value);
    to.uGloss.value = from.uGloss.value;
  }
}

const orNull = (texture: Texture) => (texture === WHITE || texture === BLACK ? null : texture);
