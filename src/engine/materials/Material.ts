import { Surface } from './Surface.ts';
import type { SurfacePass } from './SurfacePass.ts';

/** How a mesh looks. Meshes share materials: what changes here changes on all of them. */
export abstract class Material {
  name = '';
  renderQueue = 0;
  /** Engine only: what all passes are painted with. */
  readonly surface = new Surface();
  protected drawings: SurfacePass[] = [];

  /** Engine only: what draws the mesh, one after the other, over one geometry and one skeleton. */
  get passes(): readonly SurfacePass[] {
    return this.drawings;
  }

  /** Engine only: whether figures' shadows fall on it. */
  get catchesShadows(): boolean {
    return false;
  }

  abstract clone(): Material;

  /** Engine only: hands the colours to the passes, before they draw. */
  abstract prepare(): void;

  /** Gives back what the graphics card holds for it. Pictures stay, for others may use them. */
  destroy(): void {
    for (const pass of this.drawings) pass.dispose();
  }
}
