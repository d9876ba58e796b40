import { LitMaterial, type PassRecipe } from './LitMaterial.ts';

/** Draws its mesh several times, each time with a look and a depth test of its own: behind walls so, before them so. */
export class MultiPassMaterial extends LitMaterial {
  constructor(recipes: readonly PassRecipe[]) {
    super(recipes);
    this.states = {};
    this.setStates({});
  }
}
