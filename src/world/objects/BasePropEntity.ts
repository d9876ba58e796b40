import { pool } from '../../engine/core/pool.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { Ease } from '../../engine/time/ease.ts';
import { tween } from '../../engine/time/tween.ts';
import type { PropRow } from '../../services/config/rows/goods.ts';
import { RandomNum } from '../../shell/numbers/chance.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { SkillData } from '../skill/SkillData.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    PickProp: BasePropEntity;
    PropEntities: readonly BasePropEntity[];
  }
}

/** The highest point at which it floats above the floor, in metres. */
const HIGH = 2;
/** The lowest point at which it floats above the floor, in metres. */
const LOW = 1.5;
const BOB_MS = 2000;

/** A prop that can be carried and used. It floats over the floor until a figure picks it up. */
export class BasePropEntity {
  /** The slot that it's carried in. */
  _index = 0;
  owener: BaseRoleEntity | null = null;
  /** Its place on the floor. */
  readonly dropPos = new Vector3();
  readonly tempPos = new Vector3();
  hightPosY = 0;
  lowPosY = 0;
  /** Null if the prop has never been on the map. */
  sp: Node3D | null = null;
  cfg!: PropRow;
  /** The skill that its use triggers. */
  skillData!: SkillData;

  bindOwener(entity: BaseRoleEntity): void {
    this.owener = entity;
  }

  unBindOwener(): void {
    this.owener = null;
  }

  canPick(): boolean {
    return this.owener === null;
  }

  showSp(isVisible: boolean): void {
    if (!this.sp) return;
    this.sp.active = isVisible;
    if (!isVisible) tween.clearAll(this.tempPos);
  }

  showFloatAni(position: Vector3): void {
    this.showSp(true);
    this.dropPos.copy(position);
    this.tempPos.copy(position);
    this.hightPosY = position.y + HIGH;
    this.lowPosY = position.y + LOW;
    tween.clearAll(this.tempPos);
    this.floatTo(this.hightPosY, RandomNum(800, 2000));
  }

  /** Returns its model to the pool. */
  recover(): void {
    tween.clearAll(this.tempPos);
    if (!this.sp) return;
    this.sp.removeSelf();
    pool.give(this.sp.name, this.sp);
    this.sp = null;
  }

  private floatTo(y: number, ms: number): void {
    const next = y === this.hightPosY ? this.lowPosY : this.hightPosY;
    const follow = () => {
      if (this.sp) this.sp.transform.position = this.tempPos;
    };
    tween.to(this.tempPos, { y }, ms, { ease: Ease.sineOut, onEnd: () => this.floatTo(next, BOB_MS), onUpdate: follow });
  }
}
