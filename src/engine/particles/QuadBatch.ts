import {
  DynamicDrawUsage,
  InstancedBufferGeometry,
  InstancedInterleavedBuffer,
  InterleavedBufferAttribute,
  Float32BufferAttribute,
  Mesh,
  ShaderMaterial,
  type Texture,
  type Vector3,
  Vector4,
} from 'three';
import type { Color } from '../math/Color.ts';
import { applyStates } from '../materials/PassStates.ts';
import { RenderQueue } from '../materials/RenderQueue.ts';
import { sceneLook } from '../materials/sceneLook.ts';
import { DepthOrder } from './DepthOrder.ts';
import { quadFragment, quadVertex } from './quadShader.ts';

/** Numbers per quad: position, right, above, colour with alpha, and the part of the texture. */
const STRIDE = 17;
const FIRST_ROOM = 64;

/** Without a followed figure, nothing in front of the camera is faded out. */
const NOBODY = { value: new Vector4(0, 0, 0, 0) };

const PARTS = { place: [3, 0], right: [3, 3], above: [3, 6], paint: [4, 9], cut: [4, 13] } as const;

/** All flat pictures of a scene with the same texture and blending, in a single draw call. */
export class QuadBatch {
  readonly mesh: Mesh<InstancedBufferGeometry, ShaderMaterial>;
  private readonly order = new DepthOrder();
  private count = 0;
  private numbers = new Float32Array(0);
  private buffer!: InstancedInterleavedBuffer;

  constructor(texture: Texture, isAdded: boolean, renderQueue: number = RenderQueue.TRANSPARENT) {
    const material = new ShaderMaterial({
      uniforms: { ...sceneLook, ...(renderQueue === RenderQueue.LENS && { uFollowed: NOBODY }), uMap: { value: texture }, uAdded: { value: isAdded ? 1 : 0 } },
      vertexShader: quadVertex,
      fragmentShader: quadFragment,
      transparent: true,
      toneMapped: false,
    });
    applyStates({ depthTest: 'less', depthWrite: false, cull: 'none', blend: isAdded ? 'add' : 'alpha' }, material);
    this.mesh = new Mesh(new InstancedBufferGeometry(), material);
    this.mesh.frustumCulled = false;
    this.mesh.renderOrder = renderQueue;
    this.grow(FIRST_ROOM);
  }

  begin(): void {
    this.count = 0;
  }

  /** `right` and `above` are the vectors from the middle to the edges. `alpha` is multiplied with the colour's. */
  add(place: Vector3, right: Vector3, above: Vector3, { r, g, b, a }: Color, alpha = 1, left = 0, top = 0, width = 1, height = 1): void {
    if (alpha * a <= 0) return;
    if ((this.count + 1) * STRIDE > this.numbers.length) this.grow(this.count * 2);
    const { numbers } = this;
    const i = this.count++ * STRIDE;
    numbers[i] = place.x;
    numbers[i + 1] = place.y;
    numbers[i + 2] = place.z;
    numbers[i + 3] = right.x;
    numbers[i + 4] = right.y;
    numbers[i + 5] = right.z;
    numbers[i + 6] = above.x;
    numbers[i + 7] = above.y;
    numbers[i + 8] = above.z;
    numbers[i + 9] = r;
    numbers[i + 10] = g;
    numbers[i + 11] = b;
    numbers[i + 12] = a * alpha;
    numbers[i + 13] = left;
    numbers[i + 14] = top;
    numbers[i + 15] = left + width;
    numbers[i + 16] = top + height;
  }

  /** Finishes the batch. With `eye` the quads are sorted, which additive ones don't need. */
  end(eye?: Vector3, forward?: Vector3): void {
    const { mesh, buffer, count } = this;
    if (eye && forward) this.order.sort(this.numbers, STRIDE, count, eye, forward);
    mesh.visible = count > 0;
    mesh.geometry.instanceCount = count;
    if (count === 0) return;
    buffer.clearUpdateRanges();
    buffer.addUpdateRange(0, count * STRIDE);
    buffer.needsUpdate = true;
  }

  destroy(): void {
    this.mesh.removeFromParent();
    this.mesh.geometry.dispose();
    this.mesh.material.dispose();
  }

  private grow(room: number): void {
    const numbers = new Float32Array(room * STRIDE);
    numbers.set(this.numbers);
    this.numbers = numbers;
    this.buffer = new InstancedInterleavedBuffer(numbers, STRIDE).setUsage(DynamicDrawUsage);
    const geometry = new InstancedBufferGeometry();
    geometry.setAttribute('position', new Float32BufferAttribute([-1, -1, 0, 1, -1, 0, 1, 1, 0, -1, 1, 0], 3));
    geometry.setIndex([0, 1, 2, 0, 2, 3]);
    for (const [name, [size, offset]] of Object.entries(PARTS)) geometry.setAttribute(name, new InterleavedBufferAttribute(this.buffer, size, offset));
    this.mesh.geometry.dispose();
    this.mesh.geometry = geometry;
  }
}
