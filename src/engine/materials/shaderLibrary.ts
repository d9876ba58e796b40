import type { PassRecipe } from './LitMaterial.ts';

/** The passes of multi-pass materials, by name. They're added once when the game starts. */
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
