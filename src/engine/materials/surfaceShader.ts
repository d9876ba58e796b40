import { dots, givesWay } from './givesWay.ts';
import { veil } from './veil.ts';

export const LOOKS = [
  /** Figures, lit by the light at their position. */
  'lit',
  /** Scenery with a light map. */
  'baked',
  /** Like `baked`, but it leaves a gap if it hides the figure that the camera follows. */
  'yielding',
  /** Like `baked`, for floors that reflect their room. */
  'polished',
  /** The texture without any lighting. */
  'unlit',
  /** Adds its light to the background. */
  'glow',
  /** Glass that shines from within. */
  'crystal',
  /** Moving, shining water. */
  'water',
  /** Still water that mirrors treetops and the picture of a night sky. */
  'pool',
  /** Leaves with a light map, moved by the wind. */
  'leaves',
  /** One flat colour, stronger at the edges. */
  'rim',
  /** The picture in even light. */
  'ambient',
  /** Lit, but almost invisible. */
  'faint',
] as const;
export type Look = (typeof LOOKS)[number];

const names = LOOKS.map((look, i) => `#define ${look.toUpperCase()} ${i}`).join('\n');

export const surfaceVertex = /* glsl */ `
#include <common>
#include <skinning_pars_vertex>
${names}
uniform float uTime;
uniform sampler2D uLightMap;
uniform vec4 uFollowed;
attribute vec2 uv1;
varying vec2 vUv;
// "centroid" keeps the value inside the triangle. Outside it the light map has the light of another place.
centroid varying vec2 vUv1;
varying vec3 vWorld;
varying vec3 vNormal;
varying vec4 vColor;
varying float vDepth;
varying vec3 vShine;
varying float vAway;
varying float vApart;
varying float vBeside;

#if LOOK == LEAVES
// Distance from the line between the camera and the figure that it follows. Below 1 a leaf hides the figure.
float besideLine(vec3 place) {
  vec3 line = uFollowed.xyz - cameraPosition;
  vec3 spot = place - cameraPosition;
  float along = dot(spot, line) / dot(line, line);
  return uFollowed.w > 0.0 && along < 0.9 ? length(spot - along * line) / (1.5 * uFollowed.w) : 9.0;
}
#endif

void main() {
  vec3 objectNormal = normal;
  vec3 transformed = position;
  #include <skinbase_vertex>
  #include <skinnormal_vertex>
  #include <skinning_vertex>
  vec4 world = modelMatrix * vec4(transformed, 1.0);
  #if LOOK == LEAVES
    // The alpha of the vertex colour tells how firmly a leaf is attached.
    float gust = sin(uTime * 1.1 + world.x * 0.35 + world.z * 0.2) + 0.6 * sin(uTime * 2.6 + world.x * 1.7 - world.z * 1.1);
    world.xz += (1.0 - color.a) * gust * vec2(0.05, 0.025);
  #endif
  vec4 seen = viewMatrix * world;
  vUv = uv;
  vUv1 = uv1;
  vWorld = world.xyz;
  vNormal = mat3(modelMatrix) * objectNormal;
  #ifdef USE_COLOR_ALPHA
    vColor = color;
  #else
    vColor = vec4(color, 1.0);
  #endif
  #if LOOK == LEAVES
    vColor.a = 1.0;
    vBeside = besideLine(vWorld);
    // Many leaves cover the same pixel, so their light is read here, per vertex, which is much cheaper.
    vShine = textureLod(uLightMap, uv1, 0.0).rgb;
  #endif
  vDepth = -seen.z;
  vAway = distance(cameraPosition.xz, modelMatrix[3].xz);
  vApart = distance(uFollowed.xz, modelMatrix[3].xz);
  gl_Position = projectionMatrix * seen;
}`;

export const surfaceFragment = /* glsl */ `
#include <common>
#include <tonemapping_pars_fragment>
${names}
uniform sampler2D uMap;
uniform sampler2D uGlowMap;
uniform sampler2D uLightMap;
uniform vec4 uColor;
uniform vec4 uTint;
uniform vec4 uRimColor;
uniform vec4 uSpecular;
uniform vec3 uLight[6];
uniform float uLightScale;
uniform float uAlphaTest;
uniform float uOpaque;
uniform vec2 uScroll;
uniform float uGloss;
uniform samplerCube uMirror;
uniform vec3 uMirrorAt;
uniform vec3 uMirrorMin;
uniform vec3 uMirrorMax;
uniform vec3 uFogColor;
uniform vec2 uFogRange;
uniform float uFogged;
uniform float uClearWithin;
uniform float uClearance;
uniform float uTime;
varying vec2 vUv;
centroid varying vec2 vUv1;
varying vec3 vWorld;
varying vec3 vNormal;
varying vec4 vColor;
varying float vDepth;
varying vec3 vShine;
varying float vAway;
varying float vApart;
varying float vBeside;

vec3 lightFrom(vec3 n) {
  vec3 q = n * n;
  return q.x * (n.x > 0.0 ? uLight[0] : uLight[1]) + q.y * (n.y > 0.0 ? uLight[2] : uLight[3]) + q.z * (n.z > 0.0 ? uLight[4] : uLight[5]);
}

vec3 evenLight() {
  return (uLight[0] + uLight[1] + uLight[2] + uLight[3] + uLight[4] + uLight[5]) / 6.0;
}

// Limits the brightness: never completely dark, never overexposed next to a candle.
vec3 readable(vec3 light) {
  light += vec3(0.05, 0.055, 0.11);
  return 1.75 * light / (light + 0.80);
}

vec3 lit(vec3 albedo, vec3 n, vec3 toEye) {
  vec3 light = readable(lightFrom(n) * 1.2 + evenLight() * 0.25);
  // The moonlight always comes from behind the figure, as seen from the camera.
  vec3 moon = normalize(vec3(-toEye.x, 0.55, -toEye.z));
  float edge = 1.0 - max(0.0, dot(n, toEye));
  edge = edge * edge * edge * smoothstep(-0.3, 0.6, dot(n, moon));
  vec3 shine = uSpecular.rgb * pow(max(0.0, reflect(-toEye, n).y), uSpecular.a) * light;
  return albedo * light + shine + vec3(0.42, 0.60, 1.25) * edge * (0.10 + albedo * 1.1);
}

vec3 crystal(vec3 albedo, vec3 toEye) {
  vec3 n = normalize(cross(dFdx(vWorld), dFdy(vWorld)));
  float edge = pow(1.0 - abs(dot(n, toEye)), 1.5);
  float depth = 0.5 + 0.5 * dot(n, normalize(vec3(0.5, 0.7, 0.4)));
  float spark = pow(max(0.0, dot(reflect(-toEye, n), normalize(vec3(0.3, 0.8, 0.5)))), 12.0);
  return albedo * (mix(vec3(0.01, 0.22, 0.26), vec3(0.10, 1.05, 0.80), depth * depth) + vec3(0.28, 1.2, 0.96) * edge) + vec3(0.5, 1.0, 0.9) * spark;
}

#if LOOK == LIT || LOOK == CRYSTAL || LOOK == WATER
${veil}
#elif LOOK == YIELDING || LOOK == UNLIT
${givesWay}
#elif LOOK == LEAVES
${dots}
#endif

#if LOOK == POLISHED
// The reflection of the room at this point of the floor. It's strongest at a flat angle.
vec3 mirrored(vec3 albedo, vec3 look) {
  float bright = dot(albedo, vec3(0.9));
  vec3 way = normalize(vec3(look.x, -look.y, look.z) + vec3(bright - 0.25, 0.0, bright - 0.25) * 0.05);
  vec3 walls = (mix(uMirrorMin, uMirrorMax, step(0.0, way)) - vWorld) / way;
  vec3 met = vWorld + way * min(min(walls.x, walls.y), walls.z) - uMirrorAt;
  vec3 light = textureLod(uMirror, met, 1.6).rgb;
  float flatness = 0.05 + 0.75 * pow(1.0 - abs(look.y), 4.0);
  return uGloss * flatness * (0.35 + 0.9 * bright) * 1.6 * light * light;
}
#endif

#if LOOK == WATER
// The water in the grail. Its uv covers the bowl, which is 2.6 m wide. Rings and slow waves move the surface, light comes
// up from the bottom, and the great window and the chandeliers are reflected.
vec3 water(vec3 albedo, vec3 toEye) {
  vec2 p = (vUv - 0.5) * vec2(2.6, -2.6);
  float r = length(p);
  float t = uTime;
  vec2 slope = p / max(r, 0.05) * cos(r * 22.0 - t * 4.2) * 0.12 * smoothstep(0.0, 0.25, r) / (1.0 + 1.2 * r)
    + 0.060 * vec2(cos(dot(p, vec2(9.1, 4.2)) + t * 1.7), cos(dot(p, vec2(-5.3, 10.0)) - t * 1.3))
    + 0.055 * vec2(cos(dot(p, vec2(23.0, -17.0)) + t * 2.6), cos(dot(p, vec2(18.0, 27.0)) + t * 2.1));
  vec3 n = normalize(vec3(-slope.x, 1.0, -slope.y));

  // What is below the surface, distorted by refraction.
  vec3 down = refract(-toEye, n, 0.75);
  float deep = max(0.0, 0.70 - 0.40 * r * r);
  vec2 q = p - down.xz / down.y * deep * 0.8;
  vec2 c = q * 5.0;
  c += 0.9 * sin(c.yx * 0.9 + vec2(t * 0.8, -t * 0.6));
  c += 0.5 * sin(c.yx * 1.9 + vec2(-t * 0.9, t * 1.1));
  float net = 1.0 - abs(sin(c.x) * sin(c.y));
  net *= net; net *= net; net *= net;
  float far = dot(q, q);
  float heart = exp(-far * 2.6);
  vec3 seen = albedo * (mix(vec3(0.10, 0.30, 0.42), vec3(0.02, 0.05, 0.11), smoothstep(0.0, 0.55, deep)) + 0.55 * heart + net * (0.10 + 1.3 * heart))
    + vec3(0.45, 1.7, 1.35) * exp(-far * 16.0);

  // What is reflected from above.
  vec3 up = reflect(-toEye, n);
  vec2 way = vec2(abs(up.x), up.y) / max(abs(up.z), 0.05);
  float moon = smoothstep(0.15, 0.08, way.x) * smoothstep(0.14, 0.08, abs(way.y - 0.42));
  float flame = pow(max(0.0, dot(vec3(abs(up.x), up.y, abs(up.z)), vec3(0.52, 0.46, 0.72))), 900.0);
  float slant = 1.0 - max(0.0, dot(n, toEye));
  seen += vec3(0.56, 0.70, 1.0) * (moon * (0.5 + 2.0 * slant) + 0.35 * slant * slant * slant) + vec3(1.0, 0.53, 0.21) * flame * 4.0;
  return seen + vec3(0.25, 1.1, 0.9) * smoothstep(1.16, 1.31, r + 0.02 * sin(atan(p.y, p.x) * 9.0 + t * 1.5));
}
#endif

#if LOOK == POOL
// Treetops above the water, with gaps through which the sky is visible.
float canopy(vec2 p) {
  p += 0.55 * sin(p.yx * 1.3) + 0.22 * sin(p.yx * 3.7 + 1.0);
  return smoothstep(-0.25, 0.35, sin(p.x * 0.9) * sin(p.y * 0.8 + 0.6) + 0.35 * sin(p.x * 2.9 + p.y * 1.3) * sin(p.y * 3.3 - p.x));
}

// Drops that fall from the treetops now and then. Returns how their rings tilt the surface of the water.
vec2 drop(vec2 p) {
  vec2 cell = floor(p);
  float chance = fract(sin(dot(cell, vec2(12.9, 78.2))) * 437.5);
  float age = fract(uTime * 0.17 + chance);
  vec2 way = fract(p) - 0.5;
  float far = length(way);
  float ring = (far - age * 1.6) * 16.0;
  return way / max(far, 0.02) * sin(ring * 2.2) * exp(-ring * ring) * smoothstep(0.5, 0.2, far);
}

// The picture of the sky covers 360°, from 8° below the horizon to 60° above it. A dark vertex colour marks the shore and
// then wet earth.
vec4 pool(vec3 toEye) {
  vec2 p = vWorld.xz;
  float shore = vColor.r + 0.10 * sin(p.x * 3.1 + p.y * 1.3) + 0.08 * sin(p.y * 5.3 - p.x * 3.7) + 0.05 * sin(p.x * 11.0 + p.y * 9.0) + 0.02 * sin(p.y * 31.0 - p.x * 23.0);
  float wet = smoothstep(0.30, 0.40, shore);
  float deep = smoothstep(0.34, 0.75, shore);
  vec2 slope = 0.007 * vec2(sin(p.x * 7.0 + p.y * 3.0 + uTime * 0.9), sin(p.y * 8.0 - p.x * 4.0 - uTime * 0.7))
    + 0.005 * vec2(sin(p.y * 21.0 + p.x * 6.0 - uTime * 1.7), sin(p.x * 17.0 - p.y * 9.0 + uTime * 1.3)) + 0.06 * drop(p * 1.1);
  slope /= 1.0 + 0.008 * vDepth * vDepth; // from afar it would only flicker
  vec3 way = reflect(-toEye, normalize(vec3(slope.x, 1.0, slope.y)));
  way.y = max(way.y, 0.02);
  vec2 at = vec2(atan(-way.z, way.x) / 6.2832, 1.0 - (degrees(asin(way.y)) + 8.0) / 68.0);
  vec3 sky = textureLod(uMap, clamp(fract(at), 0.002, 0.998), 3.0).rgb;
  float west = dot(way, vec3(-0.983, 0.182, 0.0));
  float gap = canopy(p * 2.2 + way.xz / (way.y + 0.08) * 4.5);
  sky = sky * (0.8 + 0.7 * smoothstep(0.2, 1.0, west)) * mix(0.10, 1.0, gap);
  // The reflection of the moon, broken up by ripples.
  sky += vec3(0.88, 0.86, 0.76) * (smoothstep(0.9936, 0.9952, west) + 0.25 * smoothstep(0.955, 0.99, west) * gap);
  // Water is dark when it's seen from above, and a mirror at a flat angle. There its brightness is limited, because from
  // afar all of a puddle lies in the moon's light, and would shine like paper.
  float flatness = 0.16 + 0.84 * pow(1.0 - abs(toEye.y), 3.0);
  sky /= 1.0 + 9.0 * smoothstep(2.0, 12.0, vDepth) * sky.g;
  float rim = smoothstep(0.35, 0.39, shore) * smoothstep(0.46, 0.40, shore);
  vec3 water = vec3(0.004, 0.014, 0.020) + sky * flatness * (0.35 + 0.65 * deep) + vec3(0.012, 0.020, 0.028) * rim * gap;
  return vec4(mix(vec3(0.004, 0.007, 0.010), water, wet), vColor.a * mix(0.55, 0.72 + 0.26 * deep, wet));
}
#endif

void main() {
  vec3 toEye = normalize(cameraPosition - vWorld);
  vec3 n = normalize(vNormal) * (gl_FrontFacing ? 1.0 : -1.0);
  vec4 base = texture2D(uMap, vUv + uScroll * uTime) * uColor * vColor * uTint;
  float covers = 1.0;
  if (uAlphaTest > 0.0) {
    // Mipmaps have lower alpha, so leaves would disappear at a distance without this correction.
    base.a *= 1.0 + 0.25 * log2(max(1.0, vDepth));
    covers = (base.a - uAlphaTest) / max(fwidth(base.a), 0.01) + 0.5;
    if (covers <= 0.0) discard;
  }
  vec3 seen = base.rgb;

  #if LOOK == LIT
    covers = covered(n, toEye);
    if (covers <= 0.0) discard;
    seen = lit(base.rgb, n, toEye) + 1.35 * texture2D(uGlowMap, vUv).rgb;
  #elif LOOK == BAKED || LOOK == YIELDING
    seen = base.rgb * texture2D(uLightMap, vUv1).rgb * uLightScale;
    #if LOOK == YIELDING
      // A part that gives way is moved far back instead of being removed: if nothing else is behind it, it still closes
      // the wall. The small offset keeps frames that are level with a wall from flickering.
      bool isFar = vDepth < uClearWithin * (0.75 + 0.25 * dots()) || givesWay(vWorld);
      gl_FragDepth = isFar ? mix(0.99995, 0.999999, gl_FragCoord.z) : gl_FragCoord.z - 1e-6;
    #endif
  #elif LOOK == UNLIT
    // The light of a lantern disappears together with the lantern.
    bool isGone = uClearWithin > 0.0 && givesWay(vWorld);
    if (isGone || vDepth < uClearWithin * (0.75 + 0.25 * dots())) discard;
  #elif LOOK == POOL
    base = pool(toEye);
    seen = base.rgb;
  #elif LOOK == LEAVES
    if (vBeside < 0.7 + 0.3 * dots()) discard;
    // The moon in the west shines through the leaves, and so does the sky when they're seen from below.
    float through = pow(max(0.0, dot(-toEye, vec3(-0.98, 0.18, 0.0))), 6.0) + 2.0 * smoothstep(0.25, 0.9, -toEye.y);
    seen = base.rgb * (vShine * uLightScale + vec3(0.04, 0.06, 0.08) + through * vec3(0.10, 0.20, 0.24));
  #elif LOOK == POLISHED
    seen = base.rgb * texture2D(uLightMap, vUv1).rgb * uLightScale + mirrored(base.rgb, -toEye);
  #elif LOOK == CRYSTAL
    covers = covered(normalize(cross(dFdx(vWorld), dFdy(vWorld))), toEye);
    if (covers <= 0.0) discard;
    seen = crystal(base.rgb, toEye);
  #elif LOOK == WATER
    if (isOverhead()) discard;
    seen = water(base.rgb, toEye);
  #elif LOOK == RIM
    float edge = 1.0 - abs(dot(n, toEye));
    base.a = uRimColor.a * (0.35 + 0.65 * edge) * uTint.a;
  #elif LOOK == AMBIENT
    seen = texture2D(uMap, vUv).rgb * readable(evenLight());
    base.a = 0.8;
  #elif LOOK == FAINT
    seen = base.rgb * readable(lightFrom(n));
    base.a = 0.4;
  #endif

  #if LOOK != UNLIT && LOOK != GLOW && LOOK != POOL
    seen = ACESFilmicToneMapping(seen);
  #endif
  seen = sRGBTransferOETF(vec4(seen, 1.0)).rgb;
  #if LOOK != UNLIT && LOOK != GLOW && LOOK != POOL
    // A minimum brightness: phone screens would show darker colours as black.
    seen += vec3(0.014, 0.018, 0.022) * (1.0 - seen);
  #endif
  #if LOOK == RIM
    // A marker for the player isn't lit, so its colour is used as it is.
    seen = uRimColor.rgb;
  #endif

  float fog = uFogged * smoothstep(uFogRange.x, uFogRange.y, vDepth);
  #if LOOK == GLOW
    // Where several lights overlap, the background is darkened instead of overexposed.
    seen *= base.a * (1.0 - fog) * smoothstep(uClearWithin * 0.1, max(uClearWithin, 1e-4), vDepth);
    base.a = 1.0;
  #else
    seen = mix(seen, uFogColor, fog);
  #endif
  gl_FragColor = vec4(seen, max(base.a, uOpaque) * min(covers, 1.0));
}`;
