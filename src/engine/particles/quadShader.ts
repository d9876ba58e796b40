/** Shaders for flat pictures. With `uAdded` their light is added to the background, so it fades in fog. */
export const quadVertex = /* glsl */ `
attribute vec3 place;
attribute vec3 right;
attribute vec3 above;
attribute vec4 paint;
attribute vec4 cut;
varying vec2 vUv;
varying vec4 vPaint;
varying float vDepth;

void main() {
  vec4 seen = viewMatrix * vec4(place + right * position.x + above * position.y, 1.0);
  vUv = mix(cut.xy, cut.zw, position.xy * vec2(0.5, -0.5) + 0.5);
  vPaint = paint;
  vDepth = -seen.z;
  gl_Position = projectionMatrix * seen;
}`;

export const quadFragment = /* glsl */ `
uniform sampler2D uMap;
uniform vec3 uFogColor;
uniform vec2 uFogRange;
uniform float uAdded;
uniform vec4 uFollowed;
varying vec2 vUv;
varying vec4 vPaint;
varying float vDepth;

void main() {
  vec4 texel = texture2D(uMap, vUv) * vPaint;
  vec3 seen = sRGBTransferOETF(vec4(texel.rgb, 1.0)).rgb;
  float fog = smoothstep(uFogRange.x, uFogRange.y, vDepth);
  // Fades out flames directly in front of the camera, unless they're next to the figure that it follows.
  if (uFollowed.w > 0.0) texel.a *= smoothstep(0.4, 1.2, vDepth);
  gl_FragColor = vec4(mix(seen, uFogColor, fog * (1.0 - uAdded)), texel.a * (1.0 - fog * uAdded));
}`;
