import { Color, CubeCamera, DoubleSide, FloatType, Mesh, NearestFilter, RedFormat, ShaderMaterial, SkinnedMesh, Vector3, Vector4, WebGLCubeRenderTarget, type Material, type Object3D, type PerspectiveCamera, type Texture, type WebGLRenderer } from 'three';
import { SurfacePass } from '../../../../src/engine/materials/SurfacePass.ts';
import { LOOKS } from '../../../../src/engine/materials/surfaceShader.ts';
import { eachLamp, LAMPS, lampUniforms, withLamps } from './lampShader.ts';
import { scene, vector, type Place } from './stage.ts';

type Drawing = Mesh<Mesh['geometry'], SurfacePass>;
type Colour = readonly [red: number, green: number, blue: number];

interface Lamp {
  at: Vector3;
  /** The brightness at a distance of one metre. */
  colour: Colour;
  /** In metres. */
  reach: number;
  /** Larger lamps have softer shadows. */
  size: number;
  /** Objects closer than this cast no shadows. */
  near: number;
  /** Turns the lamp into a spotlight: the cosine of half its angle. */
  cone: number;
  aim: Vector3;
  /** The objects that cast shadows. */
  casts: (drawing: Drawing) => boolean;
}

export const isFigure = (drawing: Object3D): boolean => drawing instanceof SkinnedMesh;
export const isCrystal = ({ material }: Drawing): boolean => material.defines['LOOK'] === LOOKS.indexOf('crystal');

/** A distance in metres beyond the reach of all lamps. */
const FAR = 1000;

const four = () => ({ value: LAMPS.map(() => new Vector4()) });

/** The depth map of each lamp, for its shadows. */
const shadows = LAMPS.map(() => ({ value: null as Texture | null }));
const views: WebGLCubeRenderTarget[] = [];

const uniforms = {
  ...{ uLampAt: four(), uLampColor: four(), uLampAim: four() },
  ...Object.fromEntries(shadows.map((shadow, i) => [`uLamp${i}`, shadow])),
  ...{ uBaked: { value: new Vector3() }, uFigureLight: { value: new Vector3() }, uFigureRim: { value: 1 }, uCrystal: { value: 1 } },
};

let lamps: Lamp[] = [];

interface MapLight {
  /** These factors multiply the light that rooms and figures already have. */
  rooms?: Colour;
  figures?: Colour;
  /** The strength of the moonlight on the edges of figures. */
  rim?: number;
  crystal?: number;
}

/** Removes all lamps, and sets how much of the map's baked light remains. */
export function dim({ rooms = [1, 1, 1], figures = [1, 1, 1], rim = 1, crystal = 1 }: MapLight = {}): void {
  lamps = [];
  uniforms.uBaked.value.set(...rooms);
  uniforms.uFigureLight.value.set(...figures);
  uniforms.uFigureRim.value = rim;
  uniforms.uCrystal.value = crystal;
}

interface Shine extends Partial<Omit<Lamp, 'at' | 'colour' | 'aim'>> {
  aim?: Place;
}

export function lamp(at: Place, colour: Colour, { reach = 12, size = 0.03, near = 0.1, aim = [at[0], at[1] - 1, at[2]], cone = -2, casts = () => true }: Shine = {}): void {
  if (lamps.length === LAMPS.length) throw new Error(`There are only ${LAMPS.length} lamps.`);
  lamps.push({ at: vector(at), colour, reach, size, near, aim: vector(aim), cone, casts });
}

const vertexShader = /* glsl */ `
#include <common>
#include <skinning_pars_vertex>
varying vec3 vWorld;
varying float vDepth;
varying vec2 vUv;
void main() {
  vec3 objectNormal = normal;
  vec3 transformed = position;
  #include <skinbase_vertex>
  #include <skinning_vertex>
  mat4 toWorld = modelMatrix;
  #ifdef USE_INSTANCING
    toWorld = modelMatrix * instanceMatrix;
  #endif
  vUv = uv;
  vWorld = (toWorld * vec4(transformed, 1.0)).xyz;
  vec4 seen = viewMatrix * vec4(vWorld, 1.0);
  vDepth = -seen.z;
  gl_Position = projectionMatrix * seen;
}`;

/** Draws all objects with one material, but keeps the holes in leaves. */
class Survey extends ShaderMaterial {
  constructor(fragment: string, more = {}) {
    super({
      side: DoubleSide,
      uniforms: { uMap: { value: null }, uAlphaTest: { value: 0 }, ...more },
      vertexShader,
      fragmentShader: `varying vec3 vWorld; varying float vDepth; varying vec2 vUv;\nuniform sampler2D uMap; uniform float uAlphaTest;\n${fragment}`,
    });
  }

  override onBeforeRender(_renderer: WebGLRenderer, _scene: unknown, _camera: unknown, _geometry: unknown, object: Object3D): void {
    const { uMap, uAlphaTest } = (object as Drawing).material.uniforms;
    this.uniforms['uMap']!.value = uMap!.value;
    this.uniforms['uAlphaTest']!.value = uAlphaTest!.value;
    this.uniformsNeedUpdate = true;
  }
}

const CUT_OUT = 'if (uAlphaTest > 0.0 && texture2D(uMap, vUv).a < uAlphaTest) discard;';

/** Draws the distance from the lens and the depth of each pixel. */
export const distances = new Survey(`void main() { ${CUT_OUT} gl_FragColor = vec4(distance(vWorld, cameraPosition), vDepth, 0.0, 1.0); }`);

/** Draws the light in the air in front of each pixel, and the depth. */
export const air = new Survey(
  `${lampUniforms}
vec3 lit(int i, samplerCube shadow, vec3 at) {
  vec3 away = at - uLampAt[i].xyz;
  float d = length(away);
  vec3 light = lampAt(i, away, d);
  return light.r + light.g + light.b > 0.0 && textureCube(shadow, away).r > d - 0.02 ? light : vec3(0.0);
}
void main() {
  ${CUT_OUT}
  vec3 way = vWorld - cameraPosition;
  way *= min(1.0, 40.0 / length(way));
  float start = fract(52.983 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584))));
  vec3 sum = vec3(0.0);
  for (int i = 0; i < 40; i++) {
    vec3 at = cameraPosition + way * (float(i) + start) / 40.0;
    sum += ${eachLamp(i => `lit(${i}, uLamp${i}, at)`)};
  }
  gl_FragColor = vec4(sum * length(way) / 40.0, vDepth);
}`,
  uniforms,
);

/** Draws only solid objects, all with the same material. */
export function drawSolid(material: Material, draw: () => void, test: (drawing: Drawing) => boolean = () => true): void {
  const isSolid = (each: Object3D): each is Drawing => each instanceof Mesh && each.material instanceof SurfacePass && each.material.states.blend === 'off' && each.material.states.depthTest === 'less';
  const hidden = scene.drawn.children.filter(each => each.visible && !(isSolid(each) && test(each)));
  for (const each of hidden) each.visible = false;
  scene.drawn.overrideMaterial = material;
  draw();
  scene.drawn.overrideMaterial = null;
  for (const each of hidden) each.visible = true;
}

/** Renders each lamp's depth map. `size` is its width in pixels. */
export function lightLamps(renderer: WebGLRenderer, size: number): void {
  for (const i of LAMPS) {
    const lamp = lamps[i];
    uniforms.uLampColor.value[i]!.setScalar(0);
    if (!lamp) continue;
    uniforms.uLampColor.value[i]!.set(...lamp.colour, lamp.reach);
    uniforms.uLampAt.value[i]!.set(...lamp.at.toArray(), lamp.size);
    uniforms.uLampAim.value[i]!.set(...lamp.aim.clone().sub(lamp.at).normalize().toArray(), lamp.cone);
    const target = (views[i] ??= new WebGLCubeRenderTarget(size, { type: FloatType, format: RedFormat, minFilter: NearestFilter, magFilter: NearestFilter }));
    target.setSize(size, size);
    const eye = new CubeCamera(lamp.near, lamp.reach, target);
    eye.position.copy(lamp.at);
    eye.coordinateSystem = renderer.coordinateSystem;
    eye.updateCoordinateSystem();
    eye.updateMatrixWorld(true);
    shadows[i]!.value = null;
    renderer.setClearColor(new Color(FAR, FAR, FAR), 1);
    const drawSides = () =>
      eye.children.forEach((side, n) => {
        renderer.setRenderTarget(target, n);
        renderer.clear();
        renderer.render(scene.drawn, side as PerspectiveCamera);
      });
    drawSolid(distances, drawSides, lamp.casts);
    shadows[i]!.value = target.texture;
  }
}

/** Adds the lamps to the shaders of the map's surfaces, in this page only. */
export function teachSurfaces(): void {
  for (const { material } of scene.drawn.children as Mesh[]) {
    if (!(material instanceof SurfacePass) || 'uBaked' in material.uniforms) continue;
    material.fragmentShader = withLamps(material.fragmentShader);
    Object.assign(material.uniforms, uniforms);
    material.needsUpdate = true;
  }
}
