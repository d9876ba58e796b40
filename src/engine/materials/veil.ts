import { dots } from './givesWay.ts';

/**
 * Makes figures and crystals transparent where they hide the figure that the camera follows, like a hunter right behind
 * a fleeing hider.
 */
export const veil = /* glsl */ `
${dots}

uniform vec4 uFollowed;
uniform vec2 uOutline;
uniform float uSamples;

// Disappears completely when the camera is near its vertical axis: half of a bowl would still fill the picture.
bool isOverhead() {
  return uFollowed.w > 0.0 && vAway < uClearWithin * (0.9 + 0.1 * dots());
}

// 0 in front of the followed figure, and 1 beside or behind it. The border between them is soft.
float besideFollowed() {
  vec3 line = uFollowed.xyz - cameraPosition;
  float far = length(line);
  line /= far;
  vec3 spot = vWorld - cameraPosition;
  float along = dot(spot, line);
  // How far beside the figure this point appears in the picture.
  spot = (spot - along * line) * far / along;
  float off = length(vec2(length(spot.xz), spot.y) / uOutline);
  return max(smoothstep(0.8, 1.8, off), smoothstep(-0.1, 0.2, along - far));
}

// 1 for a hat or umbrella of the followed figure that is close to the camera, where it would fill the picture.
float beforeLens() {
  return smoothstep(0.6, 0.8, vWorld.y - uFollowed.y) * (1.0 - smoothstep(0.5, 1.2, vDepth));
}

// The share of this pixel that the surface covers. Its edges stay, so that a hunter's outline is always visible.
float covered(vec3 n, vec3 toEye) {
  if (isOverhead()) return 0.0;
  bool isFollowed = vApart < 0.2;
  if (uClearance <= 0.0) return 1.0;
  float share = smoothstep(0.7, 1.0, vDepth / uClearance);
  // A quarter is one of four samples, or one of four pixels, and so it looks even.
  float veil = 0.26 + 0.5 * smoothstep(0.55, 1.0, 1.0 - abs(dot(n, toEye)));
  if (isFollowed) share = mix(1.0, 0.26, beforeLens());
  else if (uFollowed.w > 0.0) share *= mix(veil, 1.0, besideFollowed());
  return floor(share * uSamples + dots()) / uSamples;
}`;
