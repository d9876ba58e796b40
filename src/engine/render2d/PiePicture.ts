import { Mesh, MeshGeometry, type Texture } from 'pixi.js';
import { DEGREE } from '../math/degree.ts';
import type { PieImage } from '../ui/PieImage.ts';
import { gpuTexture } from './gpuTextures.ts';
import { Picture } from './Picture.ts';

/** The number of triangles: enough for a round edge, and few enough to be batched with other pictures. */
const SLICES = 64;
const CORNERS = Uint32Array.from({ length: SLICES * 3 }, (_, i) => (i % 3 === 0 ? 0 : Math.floor(i / 3) + (i % 3)));

export class PiePicture extends Picture {
  declare readonly node: PieImage;
  private mesh?: Mesh<MeshGeometry>;

  protected override get own() {
    return this.mesh;
  }

  protected override drawOwn(): void {
    const { source, start, end } = this.node;
    if (!source) return this.drop();
    const texture = gpuTexture(source);
    this.mesh ??= new Mesh({ geometry: new MeshGeometry({ positions: points(), uvs: points(), indices: CORNERS }), texture });
    this.mesh.texture = texture;
    this.mesh.visible = end !== start;
    if (this.mesh.visible) this.shape(this.mesh.geometry, texture);
  }

  protected override resized(): void {
    this.drawOwn();
  }

  override destroy(): void {
    super.destroy();
    this.drop();
  }

  private drop(): void {
    this.mesh?.destroy();
    this.mesh = undefined;
  }

  private shape(geometry: MeshGeometry, { trim, orig }: Texture): void {
    const { start, end, width, height } = this.node;
    const { positions, uvs } = geometry;
    // The texture's coordinates must stay inside the trimmed picture, because its neighbours in the atlas are next to it.
    const [left, top] = trim ? [trim.x / orig.width, trim.y / orig.height] : [0, 0];
    const [right, bottom] = trim ? [left + trim.width / orig.width, top + trim.height / orig.height] : [1, 1];
    for (let i = 0; i <= SLICES + 1; i++) {
      const angle = (start + ((end - start) * (i - 1)) / SLICES) * DEGREE;
      const reach = i === 0 ? 0 : 0.5;
      const u = Math.min(right, Math.max(left, 0.5 + reach * Math.cos(angle)));
      const v = Math.min(bottom, Math.max(top, 0.5 + reach * Math.sin(angle)));
      uvs[i * 2] = u;
      uvs[i * 2 + 1] = v;
      positions[i * 2] = u * width;
      positions[i * 2 + 1] = v * height;
    }
    geometry.getBuffer('aPosition').update();
    geometry.getBuffer('aUV').update();
  }
}

const points = () => new Float32Array((SLICES + 2) * 2);
