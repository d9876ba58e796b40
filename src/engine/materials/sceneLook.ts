import { Color, Vector2, Vector4 } from 'three';

/** What all materials of the scene that is being drawn share; each scene sets it before it draws. */
export const sceneLook = {
  /** As it is seen, not a light. */
  uFogColor: { value: new Color() },
  /** Distances at which the fog begins and at which nothing else is seen. */
  uFogRange: { value: new Vector2(1e8, 1e9) },
  /** Lit things that are nearer to the lens give way. */
  uClearance: { value: 0 },
  /** Whom the lens follows, and how wide a gap still things leave around the line to him. */
  uFollowed: { value: new Vector4() },
  /** Seconds. */
  uTime: { value: 0 },
};
