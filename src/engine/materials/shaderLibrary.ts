import type { PassRecipe } from './LitMaterial.ts';

/** How multi-pass materials draw, by name. They are entered once, when the game starts. */
class ShaderLibrary {
  private readonly known = new Map<string, readonly PassRecipe[]>();

  add(name: string, passes: readonly PassRecipe[]): void {
    this.known.set(name, passes);
  }

  find(name: string): readonly PassRecipe[] {
    const passes = this.known.get(name);
    if (!passes) throw new Error(`The shader "${name}" isn't registered.`);
    return passes;
  }
}

export const shaderLibrary = new ShaderLibrary();
