import type { Object3D, Texture as GraphicsTexture, Vector3 } from 'three';
import { RenderQueue } from '../materials/RenderQueue.ts';
import { QuadBatch } from './QuadBatch.ts';

/** The flat pictures of one scene, in as few draw calls as possible. */
export class Quads {
  private readonly added = new Map<GraphicsTexture, QuadBatch>();
  private readonly mixed = new Map<GraphicsTexture, QuadBatch>();
  /** Light on the ground, which is drawn below shadows. */
  private readonly ground = new Map<GraphicsTexture, QuadBatch>();

  constructor(private readonly drawn: Object3D) {}

  /** The batch for a texture with this blending. */
  batch(texture: GraphicsTexture, isAdded: boolean, renderQueue?: number): QuadBatch {
    const batches = !isAdded ? this.mixed : renderQueue === RenderQueue.GROUND_LIGHT ? this.ground : this.added;
    let batch = batches.get(texture);
    if (!batch) {
      batches.set(texture, (batch = new QuadBatch(texture, isAdded, renderQueue)));
      this.drawn.add(batch.mesh);
    }
    return batch;
  }

  begin(): void {
    for (const batch of this.ground.values()) batch.begin();
    for (const batch of this.added.values()) batch.begin();
    for (const batch of this.mixed.values()) batch.begin();
  }

  end(eye: Vector3, forward: Vector3): void {
    for (const batch of this.ground.values()) batch.end();
    for (const batch of this.added.values()) batch.end();
    for (const batch of this.mixed.values()) batch.end(eye, forward);
  }

  destroy(): void {
    for (const batch of [...this.ground.values(), ...this.added.values(), ...this.mixed.values()]) batch.destroy();
    this.ground.clear();
    this.added.clear();
    this.mixed.clear();
  }
}
