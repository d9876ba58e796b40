import { InstancedBufferAttribute, InstancedMesh, type Matrix4, type Object3D, type Vector3 } from 'three';
import type { Material } from '../materials/Material.ts';
import { isSorted } from '../materials/RenderQueue.ts';
import type { SurfacePass } from '../materials/SurfacePass.ts';
import type { MeshData } from './MeshData.ts';

const FIRST_ROOM = 16;

/** A mesh with many positions, drawn in one draw call for each pass of its material. */
class RepeatedMesh {
  private drawings: InstancedMesh[] = [];
  private drawnPasses: readonly SurfacePass[] = [];
  private places = new InstancedBufferAttribute(new Float32Array(FIRST_ROOM * 16), 16);
  private lights = new InstancedBufferAttribute(new Float32Array(FIRST_ROOM * 3), 3);
  private count = 0;

  constructor(
    private readonly mesh: MeshData,
    private readonly material: Material,
    private readonly drawn: Object3D,
  ) {}

  begin(): void {
    this.count = 0;
  }

  add(place: Matrix4, light: Vector3): void {
    if (this.count === this.places.count) this.grow();
    place.toArray(this.places.array, this.count * 16);
    light.toArray(this.lights.array, this.count * 3);
    this.count++;
  }

  end(): void {
    const { material } = this;
    if (material.passes !== this.drawnPasses) this.putOn(material.passes);
    this.places.needsUpdate = this.lights.needsUpdate = true;
    this.drawings.forEach((drawing, i) => {
      drawing.count = this.count;
      drawing.visible = this.count > 0;
      drawing.renderOrder = material.renderQueue;
      this.drawnPasses[i]!.transparent = isSorted(material.renderQueue);
    });
  }

  destroy(): void {
    for (const drawing of this.drawings) {
      drawing.removeFromParent();
      drawing.dispose();
    }
    this.drawings = [];
    this.drawnPasses = [];
  }

  private grow(): void {
    const [places, lights] = [this.places, this.lights];
    this.places = new InstancedBufferAttribute(new Float32Array(places.array.length * 2), 16);
    this.places.set(places.array);
    this.lights = new InstancedBufferAttribute(new Float32Array(lights.array.length * 2), 3);
    this.lights.set(lights.array);
    this.destroy();
  }

  private putOn(passes: readonly SurfacePass[]): void {
    this.destroy();
    this.drawnPasses = passes;
    this.drawings = passes.map(pass => {
      const drawing = new InstancedMesh(this.mesh.geometry, pass, 0);
      drawing.instanceMatrix = this.places;
      drawing.instanceColor = this.lights;
      drawing.frustumCulled = false;
      this.drawn.add(drawing);
      return drawing;
    });
  }
}

/** The meshes of one scene that stand there many times, such as trees. */
export class Repeats {
  private readonly meshes = new Map<MeshData, Map<Material, RepeatedMesh>>();

  constructor(private readonly drawn: Object3D) {}

  of(mesh: MeshData, material: Material): RepeatedMesh {
    let byMaterial = this.meshes.get(mesh);
    if (!byMaterial) this.meshes.set(mesh, (byMaterial = new Map()));
    let repeated = byMaterial.get(material);
    if (!repeated) byMaterial.set(material, (repeated = new RepeatedMesh(mesh, material, this.drawn)));
    return repeated;
  }

  begin(): void {
    for (const each of this.all()) each.begin();
  }

  end(): void {
    for (const each of this.all()) each.end();
  }

  destroy(): void {
    for (const each of this.all()) each.destroy();
    this.meshes.clear();
  }

  private *all(): Iterable<RepeatedMesh> {
    for (const byMaterial of this.meshes.values()) yield* byMaterial.values();
  }
}
