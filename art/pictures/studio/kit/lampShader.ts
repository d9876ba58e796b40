// The studio adds six lamps with shadows to the game's materials, in addition to the baked light of the map. These are
// their numbers.

export const LAMPS = [0, 1, 2, 3, 4, 5];

const shadows = LAMPS.map(i => `uniform samplerCube uLamp${i};`).join('\n');

/**
 * Positions, directions and colours of the lamps. The `w` components contain the softness of the shadows, the reach,
 * and the cone's angle.
 */
export const lampUniforms = /* glsl */ `
uniform vec4 uLampAt[6], uLampColor[6], uLampAim[6];
${shadows}

// A lamp's brightness at a distance, inside its cone.
vec3 lampAt(int i, vec3 away, float d) {
  vec4 lamp = uLampColor[i];
  if (d >= lamp.w) return vec3(0.0);
  float cone = smoothstep(uLampAim[i].w, uLampAim[i].w + 0.12, dot(away / d, uLampAim[i].xyz));
  return lamp.rgb * cone / (d * d + 0.12) * pow(1.0 - pow(d / lamp.w, 4.0), 2.0);
}`;

export const eachLamp = (call: (i: number) => string): string => LAMPS.map(call).join(' + ');

const onSurfaces = /* glsl */ `${lampUniforms}
uniform vec3 uBaked, uFigureLight;
uniform float uFigureRim, uCrystal;
vec3 gShine = vec3(0.0);

float anyNumber(vec2 p) {
  vec3 q = fract(vec3(p.xyx) * 0.1031);
  q += dot(q, q.yzx + 33.33);
  return fract((q.x + q.y) * q.z);
}

// How much of the lamp is visible from this point; the rest is in shadow.
float freeWay(samplerCube shadow, vec3 away, float d, float size) {
  vec3 way = away / d;
  vec3 side = normalize(cross(way, abs(way.y) < 0.9 ? vec3(0.0, 1.0, 0.0) : vec3(1.0, 0.0, 0.0)));
  vec3 up = cross(side, way);
  float turn = 6.2832 * anyNumber(gl_FragCoord.xy), free = 0.0;
  for (int i = 0; i < 12; i++) {
    float aside = sqrt((float(i) + 0.5) / 12.0) * size, angle = turn + 2.39996 * float(i);
    vec3 to = way + (side * cos(angle) + up * sin(angle)) * aside;
    free += textureCube(shadow, to).r > d - 0.03 - 0.012 * d ? 1.0 : 0.0;
  }
  return free / 12.0;
}

// wrap: how far light reaches around soft shapes, to the side that faces away from the lamp.
vec3 lampLight(int i, samplerCube shadow, vec3 n, float wrap) {
  vec3 away = vWorld + n * 0.025 - uLampAt[i].xyz;
  float d = length(away);
  float facing = (wrap - dot(n, away / d)) / (1.0 + wrap);
  vec3 light = lampAt(i, away, d);
  if (facing <= 0.0 || dot(light, light) <= 0.0) return vec3(0.0);
  light *= freeWay(shadow, away, d, uLampAt[i].w);
  gShine += light * pow(max(0.0, dot(n, normalize(normalize(cameraPosition - vWorld) - away / d))), 90.0);
  return light * facing;
}

vec3 lamps(vec3 n, float wrap) {
  return ${eachLamp(i => `lampLight(${i}, uLamp${i}, n, wrap)`)};
}

// Scenery that doesn't move has no normals, so they're calculated here.
vec3 flatNormal(vec3 toEye) {
  vec3 n = normalize(cross(dFdx(vWorld), dFdy(vWorld)));
  return n * sign(dot(n, toEye));
}

vec3 lightFrom(vec3 n) {`;

const BAKED = 'texture2D(uLightMap, vUv1).rgb * uLightScale';

/** Replacements in the game's fragment shader: a line of the original, and what the studio uses instead. */
const CHANGES: readonly (readonly [string, string])[] = [
  ['vec3 lightFrom(vec3 n) {', onSurfaces],
  ['readable(lightFrom(n) * 1.2 + evenLight() * 0.25);', 'readable(lightFrom(n) * 1.2 + evenLight() * 0.25) * uFigureLight + lamps(n, 0.25);'],
  ['vec3(0.42, 0.60, 1.25) * edge', 'uFigureRim * vec3(0.42, 0.60, 1.25) * edge'],
  [`seen = base.rgb * ${BAKED};`, `vec3 lampsHere = lamps(flatNormal(toEye), 0.0);\n    seen = base.rgb * (${BAKED} * uBaked + lampsHere) + gShine * 0.04;`],
  ['seen = base.rgb * (vShine * uLightScale +', 'seen = base.rgb * (vShine * uLightScale * uBaked + lamps(flatNormal(toEye), 0.6) +'],
  [
    `seen = base.rgb * ${BAKED} + mirrored(base.rgb, -toEye);`,
    `vec3 lampsHere = lamps(flatNormal(toEye), 0.0);\n    seen = base.rgb * (${BAKED} * uBaked + lampsHere) + gShine * (0.05 + 0.5 * dot(base.rgb, vec3(0.33))) + mirrored(base.rgb, -toEye) * uBaked;`,
  ],
  ['seen = crystal(base.rgb, toEye);', 'seen = crystal(base.rgb, toEye) * uCrystal;'],
];

/** Adds the studio's lamps to the game's fragment shader. */
export function withLamps(shader: string): string {
  return CHANGES.reduce((text, [before, after]) => {
    if (!text.includes(before)) throw new Error(`The surfaces' shader no longer has "${before}": lampShader.ts must follow it.`);
    return text.replace(before, after);
  }, shader);
}
