import { Surface } from './Surface.ts';
import type { SurfacePass } from './SurfacePass.ts';

/** How a mesh is drawn. Materials are shared, so a change affects all meshes that use the same one. */
export abstract class Material {
  name = '';
  renderQueue = 0;
  /** Engine only: the textures and values that all passes share. */
  readonly surface = new Surface();
  protected $passes: SurfacePass[] = [];

  /** Engine only: the passes that draw the mesh one after another, with the same geometry and skeleton. */
  get passes(): readonly SurfacePass[] {
    return this.$passes;
  }

  /** Engine only: whether figures' shadows fall on it. */
  get catchesShadows(): boolean {
    return false;
  }

  abstract clone(): Material;

  /** Engine only: hands the colours to the passes, before they draw. */
  abstract prepare(): void;

  /** Frees its memory on the graphics card. The textures are kept, because other materials may use them. */
  destroy(): void {
    for (const pass of this.$passes) pass.dispose();
  }
}
