import { Color, Vector2, Vector4 } from 'three';

/** Uniforms that all materials share. Each scene sets them before it's drawn. */
export const sceneLook = {
  /** In sRGB, not linear. */
  uFogColor: { value: new Color() },
  /** The distance at which the fog begins, and the one at which it hides everything. */
  uFogRange: { value: new Vector2(1e8, 1e9) },
  /** Figures that are closer to the camera than this are faded out. */
  uClearance: { value: 0 },
  /** The figure that the camera follows, and the width of the gap that scenery leaves around the line to it. */
  uFollowed: { value: new Vector4() },
  /** Half the width and height of that figure. */
  uOutline: { value: new Vector2(1, 1) },
  /** The number of samples per pixel. */
  uSamples: { value: 1 },
  /** Seconds. */
  uTime: { value: 0 },
};
