import { BufferGeometry, DynamicDrawUsage, Float32BufferAttribute, Mesh } from 'three';
import type { Vector3 } from '../math/Vector3.ts';
import type { EffectMaterial } from '../materials/EffectMaterial.ts';

/** A band along a row of points. The texture's length runs along it. */
export class Ribbon extends Mesh {
  private readonly places: Float32BufferAttribute;
  private readonly uvs: Float32BufferAttribute;
  private readonly colors: Float32BufferAttribute;

  constructor(
    private readonly effect: EffectMaterial,
    mostPoints: number,
  ) {
    super(new BufferGeometry(), effect.passes[0]);
    const room = (size: number) => new Float32BufferAttribute(new Float32Array(mostPoints * 2 * size), size).setUsage(DynamicDrawUsage);
    this.geometry.setAttribute('position', (this.places = room(3)));
    this.geometry.setAttribute('uv', (this.uvs = room(2)));
    this.geometry.setAttribute('color', (this.colors = room(4)));
    this.geometry.setIndex(Array.from({ length: mostPoints - 1 }, (_, i) => i * 2).flatMap(i => [i, i + 1, i + 2, i + 2, i + 1, i + 3]));
    this.frustumCulled = false;
    this.matrixAutoUpdate = false;
  }

  /** `across` is the vector from the middle to the right edge. */
  setPoint(index: number, middle: Vector3, across: Vector3, along: number, alpha: number): void {
    for (const side of [0, 1]) {
      const corner = index * 2 + side;
      const sign = side * 2 - 1;
      this.places.setXYZ(corner, middle.x + across.x * sign, middle.y + across.y * sign, middle.z + across.z * sign);
      this.uvs.setXY(corner, side, along);
      this.colors.setXYZW(corner, 1, 1, 1, alpha);
    }
  }

  show(points: number): void {
    this.visible = points > 1;
    this.geometry.setDrawRange(0, Math.max(0, points - 1) * 6);
    this.places.needsUpdate = this.uvs.needsUpdate = this.colors.needsUpdate = true;
    this.renderOrder = this.effect.renderQueue;
    this.effect.passes[0]!.transparent = true;
  }

  destroy(): void {
    this.removeFromParent();
    this.geometry.dispose();
    this.effect.destroy();
  }
}
