import { Box3, BufferGeometry, DynamicDrawUsage, InterleavedBuffer, InterleavedBufferAttribute, Mesh, ShaderMaterial, Vector3, Vector4, type Matrix4, type Object3D, type WebGLRenderer } from 'three';
import { givesWay } from '../materials/givesWay.ts';
import { applyStates } from '../materials/PassStates.ts';
import { RenderQueue } from '../materials/RenderQueue.ts';
import { sceneLook } from '../materials/sceneLook.ts';
import { FigureShadow } from './FigureShadow.ts';
import type { MeshData } from './MeshData.ts';
import { ShadowCatcher } from './ShadowCatcher.ts';
import { ShadowFall } from './ShadowFall.ts';
import { askShadowPicture, MOST_SHADOWS, ShadowPicture } from './ShadowPicture.ts';
import type { Transform } from './Transform.ts';
import { askWalls, LINES } from './WallSearch.ts';

/** The layer of the shadows. Normal cameras see it, reflections don't. */
export const SHADOWS = 1;

const FIRST_ROOM = 3 * 512;

/**
 * For shaders: the position of a point relative to a figure's feet (along the light, across it, up), and its place in
 * that figure's field of the texture, from 0 to 1.
 */
const inShadow = /* glsl */ `
uniform vec3 uFeet[${MOST_SHADOWS}];
uniform vec3 uLightWay[${MOST_SHADOWS}];
uniform vec4 uView[${MOST_SHADOWS}];

void seekShadow(int i, vec3 place, out vec3 lies, out vec2 at) {
  place -= uFeet[i];
  vec3 way = uLightWay[i];
  lies = vec3(dot(place.xz, way.xy), dot(place.xz, vec2(-way.y, way.x)), place.y);
  at = (vec2(lies.x + way.z * lies.z, lies.y) - uView[i].xy) * uView[i].zw;
}`;

const vertexShader = /* glsl */ `
attribute float whose;
uniform int uFirstNear[${MOST_SHADOWS}];
flat varying int vWhose;
flat varying int vFirstNear;
varying vec3 vLies;
varying vec2 vAt;
varying vec3 vPlace;
varying float vDepth;
${inShadow}

void main() {
  vWhose = int(whose + 0.5);
  vFirstNear = uFirstNear[vWhose];
  seekShadow(vWhose, position, vLies, vAt);
  vPlace = position;
  vec4 seen = viewMatrix * vec4(position, 1.0);
  vDepth = -seen.z;
  gl_Position = projectionMatrix * seen;
}`;

const fragmentShader = /* glsl */ `
uniform sampler2D uPicture;
uniform vec2 uFogRange;
flat varying int vWhose;
flat varying int vFirstNear;
varying vec3 vLies;
varying vec2 vAt;
varying vec3 vPlace;
varying float vDepth;
${inShadow}
${askShadowPicture}
${askWalls}
${givesWay}

float darknessOf(int i, vec3 lies, vec2 at) {
  if (at != clamp(at, 0.0, 1.0)) return 0.0;
  vec2 shadow = shadowAt(uPicture, i, at);
  if (shadow.x <= 0.0 || lies.x > wallOf(i, lies.y)) return 0.0;
  // A point that is higher than what casts the shadow isn't in it.
  return shadow.x * clamp((shadow.y - lies.z) * 12.0 + 0.6, 0.0, 1.0);
}

void main() {
  // Where scenery leaves a gap for the camera, its shadow must disappear too.
  bool isGone = givesWay(vPlace);
  float now = darknessOf(vWhose, vLies, vAt);
  if (now <= 0.0 || isGone) discard;
  float before = 0.0;
  for (int i = vFirstNear; i < vWhose; i++) {
    vec3 lies;
    vec2 at;
    seekShadow(i, vPlace, lies, at);
    before = max(before, darknessOf(i, lies, at));
  }
  if (now <= before) discard;
  // Overlapping shadows don't get darker.
  float dark = (now - before) / (1.0 - before);
  gl_FragColor = vec4(0.02, 0.03, 0.08, dark * (1.0 - smoothstep(uFogRange.x, uFogRange.y, vDepth)));
}`;

/** A surface whose position hasn't changed since the last frame. */
interface Still {
  readonly version: number;
  bounds?: Box3;
  /** Created when a figure first comes close. */
  catcher?: ShadowCatcher;
  readonly mesh: MeshData;
  readonly place: Matrix4;
}

/** The shadows of figures on all nearby surfaces that don't move, such as stairs, stones and walls. */
export class ThrownShadows {
  private readonly shadows = Array.from({ length: MOST_SHADOWS }, () => new FigureShadow());
  private count = 0;
  private readonly picture = new ShadowPicture();
  private readonly surfaces: Still[] = [];
  private readonly fall = new ShadowFall();
  /** The box in which each shadow can fall. */
  private readonly spaces = this.shadows.map(() => new Box3());
  private readonly stills = new WeakMap<Transform, Still>();
  private readonly uniforms = {
    ...sceneLook,
    uPicture: { value: this.picture.texture },
    uFeet: { value: this.shadows.map(({ feet }) => feet) },
    uLightWay: { value: this.shadows.map(() => new Vector3()) },
    uView: { value: this.shadows.map(() => new Vector4()) },
    uWalls: { value: new Float32Array(MOST_SHADOWS * LINES) },
    /** For each shadow: the first earlier one that it may overlap. */
    uFirstNear: { value: this.shadows.map(() => 0) },
  };
  private readonly mesh: Mesh<BufferGeometry, ShaderMaterial>;
  /** For each corner: x, y, z, and the index of the shadow. */
  private readonly corners: number[] = [];
  private buffer = new InterleavedBuffer(new Float32Array(0), 4);

  constructor(drawn: Object3D) {
    const material = new ShaderMaterial({ vertexShader, fragmentShader, uniforms: this.uniforms, transparent: true, toneMapped: false });
    applyStates({ depthTest: 'less', depthWrite: false, cull: 'none', blend: 'alpha' }, material);
    Object.assign(material, { polygonOffset: true, polygonOffsetFactor: -1, polygonOffsetUnits: -40 });
    this.mesh = new Mesh(new BufferGeometry(), material);
    this.mesh.frustumCulled = false;
    this.mesh.layers.set(SHADOWS);
    this.mesh.renderOrder = RenderQueue.FOOT_SHADOW;
    drawn.add(this.mesh);
  }

  begin(): void {
    this.count = 0;
    this.surfaces.length = 0;
  }

  /** Registers a surface that shadows can fall on in this frame. Surfaces that have just moved are skipped. */
  catchOn(mesh: MeshData, transform: Transform): void {
    const version = transform.refresh();
    const still = this.stills.get(transform);
    if (still?.version === version) this.surfaces.push(still);
    else this.stills.set(transform, { version, mesh, place: transform.matrixWorld });
  }

  /** Adds a figure's shadow. Returns false if there's no room for another one. */
  add(...figure: Parameters<FigureShadow['take']>): boolean {
    if (this.count === MOST_SHADOWS) return false;
    this.shadows[this.count++]!.take(...figure);
    return true;
  }

  end(): void {
    this.corners.length = 0;
    for (let i = 0; i < this.count; i++) this.lay(i);
    const { corners, mesh } = this;
    mesh.visible = corners.length > 0;
    if (!mesh.visible) return;
    if (corners.length > this.buffer.array.length) this.grow(Math.max(FIRST_ROOM, corners.length / 3));
    (this.buffer.array as Float32Array).set(corners);
    this.buffer.clearUpdateRanges();
    this.buffer.addUpdateRange(0, corners.length);
    this.buffer.needsUpdate = true;
    mesh.geometry.setDrawRange(0, corners.length / 4);
  }

  /** Draws the texture with all shadows. Must be called before the scene itself is drawn. */
  drawPicture(renderer: WebGLRenderer): void {
    if (this.mesh.visible) this.picture.draw(renderer, this.shadows.slice(0, this.count));
  }

  destroy(): void {
    this.picture.destroy();
    this.mesh.geometry.dispose();
    this.mesh.material.dispose();
    this.mesh.removeFromParent();
  }

  private lay(whose: number): void {
    const shadow = this.shadows[whose]!;
    const { uLightWay, uView, uWalls, uFirstNear } = this.uniforms;
    uLightWay.value[whose]!.set(shadow.way.x, shadow.way.y, shadow.long);
    ShadowPicture.view(shadow, uView.value[whose]!);
    const fall = this.fall.of(shadow);
    const space = this.spaces[whose]!.copy(fall.space);
    uFirstNear.value[whose] = this.spaces.findIndex(other => other.intersectsBox(space));
    for (const still of this.surfaces) {
      still.bounds ??= still.mesh.bounds.clone().applyMatrix4(still.place);
      if (!still.bounds.intersectsBox(fall.space)) continue;
      still.catcher ??= new ShadowCatcher(still.mesh, still.place);
      still.catcher.near(fall.space, (a, b, c) => {
        for (const corner of fall.on(a, b, c)) this.corners.push(corner.x, corner.y, corner.z, whose);
      });
    }
    uWalls.value.set(fall.wall.ends, whose * LINES);
  }

  private grow(room: number): void {
    this.buffer = new InterleavedBuffer(new Float32Array(Math.ceil(room) * 4), 4).setUsage(DynamicDrawUsage);
    this.mesh.geometry.dispose();
    this.mesh.geometry = new BufferGeometry()
      .setAttribute('position', new InterleavedBufferAttribute(this.buffer, 3, 0))
      .setAttribute('whose', new InterleavedBufferAttribute(this.buffer, 1, 3));
  }
}
