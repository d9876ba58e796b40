import type { Texture } from '../assets/Texture.ts';
import { Color } from '../math/Color.ts';
import { Material } from './Material.ts';
import { OPAQUE_STATES, type PassStates } from './PassStates.ts';
import { RenderQueue } from './RenderQueue.ts';
import { SurfacePass } from './SurfacePass.ts';
import type { Look } from './surfaceShader.ts';

/** One pass of a material, which draws the mesh once. */
export interface PassRecipe {
  /** 'own' is the material's normal look. */
  look: Look | 'own';
  /** Only used for states that the material itself doesn't set. */
  states?: Partial<PassStates>;
}

export const RenderMode = { OPAQUE: 0, CUTOUT: 1, TRANSPARENT: 2 } as const;

const MODES = [
  { queue: RenderQueue.OPAQUE, alphaTest: 0, states: OPAQUE_STATES },
  { queue: RenderQueue.CUTOUT, alphaTest: 0.5, states: OPAQUE_STATES },
  { queue: RenderQueue.TRANSPARENT, alphaTest: 0, states: { ...OPAQUE_STATES, depthWrite: false, blend: 'alpha' } },
] as const;

/** The material of models: a picture, a colour, and light. */
export class LitMaterial extends Material {
  albedoColor = new Color();
  albedoIntensity = 1;
  specularColor = new Color(0, 0, 0);
  shininess = 16;
  /** States of the material itself, which override those of its passes. */
  protected states: Partial<PassStates> = { ...OPAQUE_STATES };
  private look: Look = 'lit';
  private $isDoubleSided = false;
  private $renderMode: number = RenderMode.OPAQUE;

  constructor(private readonly recipes: readonly PassRecipe[] = [{ look: 'own' }]) {
    super();
    this.renderQueue = RenderQueue.OPAQUE;
    this.makePasses();
  }

  get albedoTexture(): Texture | null {
    return this.surface.map;
  }

  set albedoTexture(value: Texture | null) {
    this.surface.map = value;
  }

  get albedoColorA(): number {
    return this.albedoColor.a;
  }

  set albedoColorA(value: number) {
    this.albedoColor.a = value;
  }

  /** The normal look of the model. It's kept behind walls: glass still looks like glass there. */
  get ownLook(): Look {
    return this.look;
  }

  set ownLook(value: Look) {
    if (value === this.look) return;
    this.look = value;
    this.makePasses();
  }

  override get catchesShadows(): boolean {
    return this.look === 'baked' || this.look === 'yielding' || this.look === 'polished';
  }

  /** Thin things such as leaves are visible from both sides, whatever the `cull` state says. */
  get isDoubleSided(): boolean {
    return this.$isDoubleSided;
  }

  set isDoubleSided(value: boolean) {
    this.$isDoubleSided = value;
    this.setStates({});
  }

  /** One of `RenderMode`. The value 3 is accepted but has no effect. */
  get renderMode(): number {
    return this.$renderMode;
  }

  set renderMode(mode: number) {
    if (mode === 3) return;
    const chosen = MODES[mode];
    if (!chosen) throw new Error('Material:renderMode value error.');
    this.$renderMode = mode;
    this.renderQueue = chosen.queue;
    this.surface.uniforms.uAlphaTest.value = chosen.alphaTest;
    this.setStates(chosen.states);
  }

  /** Whether the model hides what is behind it. A fading figure still does, so that its own far side stays hidden. */
  set depthWrite(value: boolean) {
    this.setStates({ depthWrite: value });
  }

  /** Copies textures, look and colours. */
  copySurface(other: LitMaterial): this {
    this.surface.copy(other.surface);
    this.albedoColor = other.albedoColor.clone();
    this.albedoIntensity = other.albedoIntensity;
    this.specularColor = other.specularColor.clone();
    this.shininess = other.shininess;
    this.ownLook = other.ownLook;
    this.isDoubleSided = other.isDoubleSided;
    return this;
  }

  clone(): LitMaterial {
    return this.copyInto(new LitMaterial(this.recipes));
  }

  prepare(): void {
    const { uColor, uSpecular } = this.surface.uniforms;
    const { r, g, b, a } = this.albedoColor;
    uColor.value.set(r * this.albedoIntensity, g * this.albedoIntensity, b * this.albedoIntensity, a);
    uSpecular.value.set(this.specularColor.r, this.specularColor.g, this.specularColor.b, this.shininess);
  }

  protected copyInto<T extends LitMaterial>(copy: T): T {
    copy.copySurface(this);
    copy.name = this.name;
    copy.$renderMode = this.$renderMode;
    copy.renderQueue = this.renderQueue;
    copy.states = {};
    copy.setStates(this.states);
    return copy;
  }

  /** Sets states for all passes. */
  protected setStates(states: Partial<PassStates>): void {
    this.states = { ...this.states, ...states };
    this.$passes.forEach((pass, i) => pass.setStates(this.statesOf(this.recipes[i]!)));
  }

  private statesOf(recipe: PassRecipe): PassStates {
    const states = { ...OPAQUE_STATES, ...recipe.states, ...this.states };
    return this.$isDoubleSided ? { ...states, cull: 'none' } : states;
  }

  private makePasses(): void {
    for (const pass of this.$passes) pass.dispose();
    this.$passes = this.recipes.map(
      recipe => new SurfacePass(this.surface, recipe.look === 'own' ? this.look : recipe.look, this.statesOf(recipe)),
    );
  }
}
