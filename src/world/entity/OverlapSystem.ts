import type { BaseRoleEntity } from './BaseRoleEntity.ts';
import type { Updatable } from './GameSystemMgr.ts';

declare module './BaseRoleEntity.ts' {
  interface BaseRoleEntity {
    overlabSys?: OverlapSystem | null;
  }
}

/** Squared distance below which two figures are in each other's way. */
const TOO_CLOSE = 0.5;

/** Measures the distances between all figures of a match, and tells each figure which others are in its way. */
export class OverlapSystem implements Updatable {
  /** The player's index in `entities`. */
  mainRoleIndex = 0;
  private entities: readonly BaseRoleEntity[] = [];
  /** Squared distances, a row and a column for each figure of the match's list. */
  private distances = new Float64Array();
  private width = 0;

  /** Keeps the list itself, which may still grow. */
  setEntity(entities: readonly BaseRoleEntity[]): void {
    this.entities = entities;
  }

  /** The squared distance in the last update between two figures, given by their `_globalIndex`. */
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
