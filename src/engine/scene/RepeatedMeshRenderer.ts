import { Sphere } from 'three';
import { Vector3 } from '../math/Vector3.ts';
import type { CameraView } from './CameraView.ts';
import { MeshRenderer } from './MeshRenderer.ts';

/** Draws one of many equal objects. All of them are drawn in the same draw calls. */
export class RepeatedMeshRenderer extends MeshRenderer {
  private readonly bounds = new Sphere();
  private readonly brightness = new Vector3();
  private placedAs = -1;

  override prepare(view: CameraView): void {
    const { mesh, sharedMaterial } = this;
    if (!mesh || !sharedMaterial) return;
    const { transform } = this.owner;
    const version = transform.refresh();
    if (version !== this.placedAs) {
      this.placedAs = version;
      mesh.bounds.getBoundingSphere(this.bounds).applyMatrix4(transform.matrixWorld);
      view.lightAt(transform.position, this.look.light);
      this.brightness.setScalar(0);
      for (const side of this.look.light) this.brightness.addScaledVector(side, 1 / this.look.light.length);
    }
    if (!view.frustum.intersectsSphere(this.bounds)) return;
    sharedMaterial.prepare();
    view.repeats.of(mesh, sharedMaterial).add(transform.matrixWorld, this.brightness);
  }
}
