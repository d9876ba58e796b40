import { Vector3 } from '../../engine/math/Vector3.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import { MeshRenderer } from '../../engine/scene/MeshRenderer.ts';
import { timer } from '../../engine/time/timer.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { makeLooks } from '../materials/looks.ts';
import type { LookKey, Looks } from '../materials/MaterialCache.ts';

const BODY_PARTS = 8;
const SHARDS = 4;

const angles = new Vector3();

/** The visible part of a crystal: a body, and shards that circle round it and strike it with each try. */
export class CrystalModel {
  private readonly spinner: Node3D;
  private readonly body: Node3D;
  private readonly bodyParts: readonly Node3D[];
  private readonly shards: readonly Node3D[];
  private readonly sparks: readonly Node3D[];
  private readonly light: Node3D;
  private readonly smoke: Node3D;
  private readonly looks = new Map<MeshRenderer, Looks>();

  constructor(sp: Node3D) {
    // An empty node stands in for a part that the model lacks.
    const part = (name: string) => Utils3D.getChildByName(sp, name) ?? new Node3D(name);
    const parts = (name: string, count: number) => Array.from({ length: count }, (_, i) => part(`${name}0${i + 1}`));
    this.spinner = part('crystal_parts');
    this.body = part('crystal_body');
    this.bodyParts = parts('crystal_body', BODY_PARTS);
    this.shards = parts('crystal_parts', SHARDS);
    this.sparks = parts('ef_crystal_parts', SHARDS);
    this.light = part('crystal_body_glow');
    this.smoke = part('crystal_body_smoke');
  }

  /** Resets everything to the state before the first try. */
  restore(): void {
    for (const [renderer, looks] of this.looks) renderer.sharedMaterial = looks.DefaultMat;
    for (const node of [this.spinner, this.body, ...this.bodyParts, ...this.shards, this.light, this.smoke]) node.active = true;
    this.show(this.sparks, false);
    this.body.getComponent(Animator)?.play('stand');
    this.playShards('stand');
  }

  spin(angle: number): void {
    this.spinner.transform.localRotationEuler = angles.set(0, angle, 0);
  }

  /** Switches the light. A crystal is dark while an AI hider works on it, so that the player can see that from afar. */
  glow(isLit: boolean): void {
    this.light.active = isLit;
  }

  /** Makes the shards draw back and strike. After the last hit they don't return to their circle. */
  hit(isLast: boolean): void {
    this.playShards('attack01', 1);
    this.later(500, () => this.show(this.sparks, true));
    this.later(800, () => {
      this.playShards('attack02', 0.5);
      this.show(this.sparks, false);
    });
    if (!isLast) this.later(1800, () => this.playShards('stand'));
  }

  /** Lets a full crystal disappear: first the shards vanish, then the body bursts. */
  break(onBurst: () => void): void {
    this.later(1000, () => (this.spinner.active = false));
    this.later(2000, () => {
      this.body.getComponent(Animator)?.play('broken');
      this.show([this.light, this.smoke], false);
      onBurst();
    });
  }

  /** Cancels all steps that are still pending. */
  end(): void {
    timer.clearAll(this);
    this.restore();
    for (const { DefaultMat, ...others } of this.looks.values()) for (const look of Object.values(others)) if (look !== DefaultMat) look.destroy();
    this.looks.clear();
  }

  /**
   * Changes the look of one part, for figures that see crystals through walls. Each crystal needs materials of its own,
   * because each has its own colour.
   */
  changeMat(key: LookKey, node: Node3D): void {
    const renderer = node.getComponent(MeshRenderer);
    if (!renderer?.sharedMaterial) return;
    let looks = this.looks.get(renderer);
    if (!looks) this.looks.set(renderer, (looks = makeLooks(renderer.sharedMaterial)));
    renderer.sharedMaterial = looks[key];
  }

  private playShards(clip: string, speed?: number): void {
    for (const shard of this.shards) {
      const animator = shard.getComponent(Animator);
      if (!animator) continue;
      if (speed !== undefined) animator.speed = speed;
      animator.play(clip);
    }
  }

  private show(nodes: readonly Node3D[], isShown: boolean): void {
    for (const node of nodes) node.active = isShown;
  }

  private later(ms: number, step: () => void): void {
    timer.once(ms, this, step);
  }
}
