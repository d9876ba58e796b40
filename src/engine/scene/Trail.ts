import type { Texture } from '../assets/Texture.ts';
import { Color } from '../math/Color.ts';
import { Vector3 } from '../math/Vector3.ts';
import { EffectMaterial } from '../materials/EffectMaterial.ts';
import type { CameraView } from './CameraView.ts';
import { Drawable } from './Drawable.ts';
import type { Node3D } from './Node3D.ts';
import { Ribbon } from './Ribbon.ts';

/** The ribbon gets a new segment every PIECE metres, up to MOST_PIECES. */
const PIECE = 0.06;
const MOST_PIECES = 48;

const along = new Vector3();
const across = new Vector3();

/** A ribbon that follows its node while it moves. */
export class Trail extends Drawable {
  picture: Texture | null = null;
  /** How long a segment stays visible. */
  seconds = 0.5;
  width = 0.1;
  color = new Color();
  private ribbon: Ribbon | undefined;
  /** The node's last positions, oldest first. */
  private readonly places: { at: Vector3; time: number }[] = [];

  override onEnable(): void {
    super.onEnable();
    this.places.length = 0;
  }

  override copyFrom(source: this, nodeOf: (node: Node3D) => Node3D): void {
    super.copyFrom(source, nodeOf);
    this.picture = source.picture;
    this.seconds = source.seconds;
    this.width = source.width;
    this.color = source.color.clone();
  }

  override onDisable(): void {
    super.onDisable();
    this.ribbon?.destroy();
    this.ribbon = undefined;
  }

  override prepare(view: CameraView): void {
    const { places } = this;
    this.follow(view.time);
    const ribbon = (this.ribbon ??= this.makeRibbon());
    places.forEach(({ at, time }, i) => {
      const freshness = 1 - (view.time - time) / this.seconds;
      const before = places[Math.max(0, i - 1)]!.at;
      const next = places[Math.min(places.length - 1, i + 1)]!.at;
      along.subVectors(next, before);
      across.crossVectors(along, view.forward).setLength((this.width / 2) * freshness);
      ribbon.setPoint(i, at, across, 1 - i / places.length, freshness * this.tint.w);
    });
    ribbon.show(places.length);
  }

  private makeRibbon(): Ribbon {
    const material = new EffectMaterial('add');
    material.texture = this.picture;
    material.color = this.color;
    material.prepare();
    const ribbon = new Ribbon(material, MOST_PIECES + 1);
    this.scene!.drawn.add(ribbon);
    return ribbon;
  }

  private follow(time: number): void {
    const { places } = this;
    const { position } = this.owner.transform;
    while (places.length > 0 && (time - places[0]!.time > this.seconds || places.length > MOST_PIECES)) places.shift();
    const last = places.at(-1);
    if (last && last.at.distanceTo(position) < PIECE) return;
    places.push({ at: position.clone(), time });
  }
}
