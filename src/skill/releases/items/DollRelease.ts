import { Vector3 } from '../../../engine/math/Vector3.ts';
import type { SkillRow } from '../../../services/config/rows/skills.ts';
import { faceDirection } from '../../../world/entity/facing.ts';
import { snapToGround } from '../../../world/rays/ground.ts';
import { castWall } from '../../../world/rays/walls.ts';
import { Doll30206System } from '../../managers/Doll30206System.ts';
import { playSound } from '../../reach.ts';
import { FirmItem } from './FirmItem.ts';

const AHEAD = 0.8;
const LOOK_AHEAD = 1.5;
const BEFORE_WALL = 0.5;

const way = new Vector3();

/** Puts down a doll, which later protects its owner from one fall. */
export class DollRelease extends FirmItem {
  protected override begin({ effectSoundOfProp_start, attackSoundDelayTime }: SkillRow): void {
    playSound(this.entity, effectSoundOfProp_start, attackSoundDelayTime);
  }

  protected override work(row: SkillRow): void {
    const { transform } = this.entity.sp;
    const wall = castWall(transform.position, faceDirection(transform, way), LOOK_AHEAD, 0.4);
    const room = wall.succeeded ? wall.point.distanceTo(transform.position) - BEFORE_WALL : AHEAD;
    const place = way.multiplyScalar(room).add(transform.position);
    snapToGround(place);
    const doll = this.mapMgr.showEffectByName(row.releaseEffect, place, transform.rotationEuler);
    Doll30206System.instance.CreateModelInfo(doll, this.entity, row.performEffect);
    super.work(row);
  }
}
