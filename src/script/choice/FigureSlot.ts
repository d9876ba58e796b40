import { pool } from '../../engine/core/pool.ts';
import { EffectMaterial } from '../../engine/materials/EffectMaterial.ts';
import { LitMaterial, RenderMode } from '../../engine/materials/LitMaterial.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { timer } from '../../engine/time/timer.ts';
import { tween } from '../../engine/time/tween.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { bodyMesh } from '../../world/entity/bodyMesh.ts';

const FADE_IN_MS = 400;
const OUT_MS = 200;
/** Opacity of figures' effects when fully visible. */
const EFFECT_ALPHA = 0.2;

/** A place for one figure. A new figure appears after the old one has faded out. */
export class FigureSlot {
  private shown?: Node3D;
  private next?: Node3D;

  /** `clip` is the clip that figures play here; by default they take a pose of their own. */
  constructor(
    private readonly foot: Node3D,
    private readonly how: { clip?: string; fadeInMs?: number } = {},
  ) {}

  /** Fades out the present figure and shows the one that `make` returns. `onStand` is called when the new one takes its place. */
  show(make: () => Node3D, onStand: () => void = () => {}): void {
    const { shown } = this;
    // Figures of the same model share a material. `putAway` and `make` reset its opacity.
    const alpha = shown ? alphaOf(shown) : 1;
    if (this.next) putAway(this.next);
    const figure = make();
    if (!shown) {
      this.stand(figure);
      onStand();
      return;
    }
    this.next = figure;
    setAlpha(shown, alpha);
    fade(shown, 0, OUT_MS, () => {
      this.next = undefined;
      putAway(shown);
      this.stand(figure);
      onStand();
      setAlpha(figure, 0);
      fade(figure, 1, this.how.fadeInMs ?? FADE_IN_MS, () => settle(figure));
    });
  }

  /** Returns the figures to their pools, fully opaque, because a match may use them next. */
  clear(): void {
    for (const figure of [this.next, this.shown]) if (figure) putAway(figure);
    this.next = this.shown = undefined;
  }

  private stand(figure: Node3D): void {
    this.shown = figure;
    this.foot.addChild(figure);
    const animator = Utils3D.getComponet(figure, Animator);
    timer.frameOnce(1, figure, () => animator?.play(this.how.clip ?? idleOf(animator)));
  }
}

/** The clip of a figure that isn't in a match: hiders have a pose of their own. */
export const idleOf = (animator: Animator): string => (animator.hasClip('stance') ? 'stance' : 'stand');

const materialOf = (figure: Node3D) => bodyMesh(figure)?.sharedMaterial;

function fade(figure: Node3D, alpha: number, ms: number, done: () => void): void {
  const material = materialOf(figure);
  if (material instanceof LitMaterial) {
    material.renderMode = RenderMode.TRANSPARENT;
    material.depthWrite = true;
    tween.clearAll(material);
    tween.to(material, { albedoColorA: alpha }, ms, { onEnd: done });
  } else if (material instanceof EffectMaterial) {
    tween.clearAll(material.color);
    tween.to(material.color, { a: alpha * EFFECT_ALPHA }, ms, { onEnd: done });
  } else {
    timer.once(ms, figure, done);
  }
}

function alphaOf(figure: Node3D): number {
  const material = materialOf(figure);
  if (material instanceof LitMaterial) return material.albedoColorA;
  return material instanceof EffectMaterial ? material.color.a / EFFECT_ALPHA : 1;
}

function setAlpha(figure: Node3D, alpha: number): void {
  const material = materialOf(figure);
  if (material instanceof LitMaterial) material.albedoColorA = alpha;
  else if (material instanceof EffectMaterial) material.color.a = alpha * EFFECT_ALPHA;
}

function settle(figure: Node3D): void {
  const material = materialOf(figure);
  if (material instanceof LitMaterial) {
    tween.clearAll(material);
    material.renderMode = RenderMode.OPAQUE;
  } else if (material instanceof EffectMaterial) {
    tween.clearAll(material.color);
  }
  setAlpha(figure, 1);
}

function putAway(figure: Node3D): void {
  timer.clearAll(figure);
  settle(figure);
  figure.removeSelf();
  pool.give(figure.name, figure);
}
