import { Vector3 } from '../../src/engine/math/Vector3.ts';
import { getActiveChild } from '../../src/match/developer/minds.ts';
import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';

const LOOK_MS = 250;
const STOOD_MS = 2000;
/** A walking figure moves more than this between two looks. */
const STEP = 0.05;
/** This many reversals of direction within the time count as dithering. */
const TURNS = 6;

interface Track {
  readonly place: Vector3;
  readonly way: Vector3;
  stoodMs: number;
  turns: number[];
}

/** Finds figures that are stuck while they want to walk, and those that turn to and fro. */
export class Watcher {
  readonly stood = new Set<string>();
  readonly dithered = new Set<string>();
  private readonly tracks = new Map<BaseRoleEntity, Track>();
  private lastLook = 0;

  look(now: number, figures: readonly BaseRoleEntity[]): void {
    if (now - this.lastLook < LOOK_MS) return;
    this.lastLook = now;
    for (const figure of figures) if (!figure.isPause) this.follow(figure, now);
  }

  private follow(figure: BaseRoleEntity, now: number): void {
    const { position } = figure.sp.transform;
    let track = this.tracks.get(figure);
    if (!track) this.tracks.set(figure, (track = { place: position.clone(), way: new Vector3(), stoodMs: 0, turns: [] }));
    const step = position.clone().sub(track.place).setY(0);
    const hasMoved = step.length() > STEP;
    // A towed figure may walk against the rope without moving.
    const { isMove, beTraction } = figure.stateSystem;
    track.stoodMs = isMove && !beTraction && !hasMoved ? track.stoodMs + LOOK_MS : 0;
    if (track.stoodMs >= STOOD_MS) this.stood.add(describe(figure));
    if (hasMoved) {
      step.normalize();
      if (step.dot(track.way) < -0.5) track.turns.push(now);
      track.way.copy(step);
    }
    track.turns = track.turns.filter(time => now - time < STOOD_MS * 2);
    if (track.turns.length >= TURNS) this.dithered.add(describe(figure));
    track.place.copy(position);
  }
}

/** A figure's id, position and running leaf as text. */
export function describe(figure: BaseRoleEntity): string {
  const { x, y, z } = figure.sp.transform.position;
  const leaf = getActiveChild(figure.bttree._root)?.constructor.name ?? 'nothing';
  return `${figure.roleData.cfg.id} at ${x.toFixed(1)} ${y.toFixed(1)} ${z.toFixed(1)}: ${leaf}`;
}
