import { Vector2, Vector3, Vector4, type Texture as GraphicsTexture } from 'three';
import type { Texture } from '../assets/Texture.ts';
import { BLACK, graphicsTexture, lightMapTexture, WHITE } from './graphicsTexture.ts';

/** The textures and values of a material. All its passes share these uniforms. */
export class Surface {
  readonly uniforms = {
    uMap: { value: WHITE as GraphicsTexture },
    uGlowMap: { value: BLACK as GraphicsTexture },
    uLightMap: { value: WHITE as GraphicsTexture },
    /** The light intensity that pure white in the light map stands for. */
    uLightScale: { value: 1 },
    /** Linear colour. May be brighter than 1 for lights. */
    uColor: { value: new Vector4(1, 1, 1, 1) },
    /** The flat colour of what is seen through walls. */
    uRimColor: { value: new Vector4(1, 0.7, 0.4, 1) },
    /** Colour of the highlight, and its sharpness. */
    uSpecular: { value: new Vector4(0, 0, 0, 1) },
    /** Pixels with a lower alpha aren't drawn. */
    uAlphaTest: { value: 0 },
    /** 0 for things that fog never covers, such as moon and sky. */
    uFogged: { value: 1 },
    /** Fades out within this distance from the camera, in metres. */
    uClearWithin: { value: 0 },
    /** Scrolling speed of the texture, in texture widths per second. */
    uScroll: { value: new Vector2() },
    /** How strongly a polished floor reflects its room. */
    uGloss: { value: 0 },
    /** The picture of the room that a polished floor reflects. */
    uMirror: { value: null as GraphicsTexture | null },
    /** The point from which `uMirror` was taken. */
    uMirrorAt: { value: new Vector3() },
    /** The lower corner of the reflected room. */
    uMirrorMin: { value: new Vector3() },
    /** The upper corner of the reflected room. */
    uMirrorMax: { value: new Vector3() },
  };

  private $map: Texture | null = null;
  private $glowMap: Texture | null = null;
  private $lightMap: Texture | null = null;

  get map(): Texture | null {
    return this.$map;
  }

  set map(value: Texture | null) {
    this.$map = value;
    this.uniforms.uMap.value = value ? graphicsTexture(value) : WHITE;
  }

  /** A second texture for parts that glow in the dark, with the same uv. */
  get glowMap(): Texture | null {
    return this.$glowMap;
  }

  set glowMap(value: Texture | null) {
    this.$glowMap = value;
    this.uniforms.uGlowMap.value = value ? graphicsTexture(value) : BLACK;
  }

  get lightMap(): Texture | null {
    return this.$lightMap;
  }

  set lightMap(value: Texture | null) {
    this.$lightMap = value;
    this.uniforms.uLightMap.value = value ? lightMapTexture(value) : WHITE;
  }

  copy(other: Surface): void {
    this.map = other.map;
    this.glowMap = other.glowMap;
    this.lightMap = other.lightMap;
    const { uniforms: to } = this;
    const { uniforms: from } = other;
    to.uLightScale.value = from.uLightScale.value;
    to.uAlphaTest.value = from.uAlphaTest.value;
    to.uFogged.value = from.uFogged.value;
    to.uClearWithin.value = from.uClearWithin.value;
    to.uScroll.value.copy(from.uScroll.value);
    to.uGloss.value = from.uGloss.value;
  }
}
