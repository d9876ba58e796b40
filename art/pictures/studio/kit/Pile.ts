import { BufferAttribute, BufferGeometry, Matrix4, Mesh, RepeatWrapping, SRGBColorSpace, TextureLoader, Vector3, type Texture } from 'three';
import { OPAQUE_STATES } from '../../../../src/engine/materials/PassStates.ts';
import { RenderQueue } from '../../../../src/engine/materials/RenderQueue.ts';
import { Surface } from '../../../../src/engine/materials/Surface.ts';
import { SurfacePass } from '../../../../src/engine/materials/SurfacePass.ts';
import { addThing, scene, type Place } from './stage.ts';

interface Paint {
  look?: 'baked' | 'unlit';
  /** Multiplies the colours of the picture. */
  colour?: Place;
  /** Values below 1 make it transparent. */
  alpha?: number;
  /** Adds a reflection in water at this height, with this share of the brightness. */
  mirror?: readonly [height: number, share: number];
}

const WHITE: Place = [1, 1, 1];
/** Drawn after everything that is solid. */
const LAST = RenderQueue.FOOT_SHADOW;

/** Shapes that aren't part of any map, drawn together with the game's materials. */
export class Pile {
  private readonly places: number[] = [];
  private readonly pixels: number[] = [];
  private readonly colours: number[] = [];

  /** Adds a shape. `pixelOf` returns the position in the picture for each corner of the shape. */
  add(shape: BufferGeometry, move: Matrix4, colour = WHITE, pixelOf?: (at: Vector3) => readonly [number, number]): void {
    const { position, uv } = (shape.index ? shape.toNonIndexed() : shape).attributes as Record<string, BufferAttribute>;
    const at = new Vector3();
    for (let i = 0; i < position!.count; i++) {
      at.fromBufferAttribute(position!, i);
      this.pixels.push(...(pixelOf?.(at) ?? [uv!.getX(i), uv!.getY(i)]));
      this.places.push(...at.applyMatrix4(move).toArray());
      this.colours.push(...colour);
    }
  }

  /** Adds a flat strip along a line, such as a leaf. `halfWidth` returns half its width at each share of the length. */
  addRibbon(line: readonly Place[], halfWidth: (share: number) => number, colour = WHITE): void {
    const edge = (i: number, side: number) => new Vector3(...line[i]!).add(new Vector3(side * halfWidth(i / (line.length - 1)), 0, 0));
    const corners = line.slice(1).flatMap((_, i) => [edge(i, -1), edge(i, 1), edge(i + 1, 1), edge(i, -1), edge(i + 1, 1), edge(i + 1, -1)]);
    this.add(new BufferGeometry().setFromPoints(corners), new Matrix4(), colour, () => [0, 0]);
  }

  /** Adds all shapes to the scene, with a texture of the game's models or with a picture. */
  async stand(picture: string | Texture | null, { look = 'baked', colour = WHITE, alpha = 1, mirror }: Paint = {}): Promise<void> {
    const map = typeof picture === 'string' ? await tiles(picture) : picture;
    const geometry = new BufferGeometry();
    for (const [name, values, size] of [['position', this.places, 3], ['uv', this.pixels, 2], ['color', this.colours, 3]] as const) geometry.setAttribute(name, new BufferAttribute(new Float32Array(values), size));
    const draw = (shape: BufferGeometry, share: number) => {
      const surface = new Surface();
      const { uMap, uColor, uFogged } = surface.uniforms;
      if (map) uMap.value = map;
      uColor.value.set(colour[0] * share, colour[1] * share, colour[2] * share, alpha);
      uFogged.value = 0;
      const mesh = new Mesh(shape, new SurfacePass(surface, look, { ...OPAQUE_STATES, cull: 'none', ...(alpha < 1 && { blend: 'alpha', depthWrite: false }) }));
      Object.assign(mesh, { frustumCulled: false, renderOrder: alpha < 1 ? LAST : 0 });
      scene.drawn.add(mesh);
      addThing({ destroy: () => mesh.removeFromParent() });
    };
    draw(geometry, 1);
    if (mirror) draw(geometry.clone().scale(1, -1, 1).translate(0, 2 * mirror[0], 0), mirror[1]);
  }
}

async function tiles(file: string): Promise<Texture> {
  const map = await new TextureLoader().loadAsync(`/scene/Conventional/${file}`);
  return Object.assign(map, { wrapS: RepeatWrapping, wrapT: RepeatWrapping, colorSpace: SRGBColorSpace, anisotropy: 8 });
}

interface Turn {
  yaw?: number;
  /** Tilts in radians: away from a viewer who looks along z, and to the side. */
  back?: number;
  aside?: number;
}

/** The position and rotation of a shape for `Pile.add`. Angles are in radians. */
export const standing = (x: number, y: number, z: number, { yaw = 0, back = 0, aside = 0 }: Turn = {}): Matrix4 =>
  new Matrix4().makeTranslation(x, y, z).multiply(new Matrix4().makeRotationY(yaw)).multiply(new Matrix4().makeRotationX(back)).multiply(new Matrix4().makeRotationZ(aside));
