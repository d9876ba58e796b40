import type { BaseRoleEntity } from './BaseRoleEntity.ts';
import type { Updatable } from './GameSystemMgr.ts';

declare module './BaseRoleEntity.ts' {
  interface BaseRoleEntity {
    overlabSys?: OverlapSystem | null;
  }
}

/** Squared: two figures nearer than this stand in each other's way. */
const TOO_CLOSE = 0.5;

/** Measures how far the figures of a match are from each other, and tells each who stands in its way. */
export class OverlapSystem implements Updatable {
  /** The player's place among them. */
  mainRoleIndex = 0;
  private entities: readonly BaseRoleEntity[] = [];
  /** Squared, by both places in the match's list. */
  private distances = new Float64Array();
  private width = 0;

  /** The list may go on growing. */
  setEntity(entities: readonly BaseRoleEntity[]): void {
    this.entities = entities;
  }

  /** Squared, as it was in the last update; by the places in the match's list of all figures. */
  getTargetDis(a: number, b: number): number | undefined {
    const distance = a < this.width && b < this.width ? this.distances[a * this.width + b]! : -1;
    return distance < 0 ? undefined : distance;
  }

  update(): void {
    const { entities } = this;
    if (entities.length > this.width) this.widen(entities.length);
    for (let i = 0; i < entities.length; i++) {
      const one = entities[i]!;
      const { x, y, z } = one.sp.transform.position;
      for (let j = i + 1; j < entities.length; j++) {
        const other = entities[j]!;
        const at = other.sp.transform.position;
        const distance = (at.x - x) ** 2 + (at.y - y) ** 2 + (at.z - z) ** 2;
        this.distances[i * this.width + j] = this.distances[j * this.width + i] = distance;
        if (distance < TOO_CLOSE && one.checkOb && other.checkOb) {
          one.addOverLap(other._globalIndex);
          other.addOverLap(one._globalIndex);
        } else {
          one.removeOverLap(other._globalIndex);
          other.removeOverLap(one._globalIndex);
        }
      }
    }
  }

  private widen(width: number): void {
    this.width = width;
    this.distances = new Float64Array(width * width).fill(-1);
  }
}
