import { Vector3 } from '../../engine/math/Vector3.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { faceDirection } from '../../world/entity/facing.ts';
import { castGround, snapToGround } from '../../world/rays/ground.ts';
import { castWall } from '../../world/rays/walls.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { playSound } from '../reach.ts';
import { bulletOf, LeftThings, type LeftThing } from './LeftThings.ts';

const WALL_HIT_MS = 2000;
const HIT_MS = 3000;
/** Where the floor rises or falls by more than this between two updates, it has an edge. In metres. */
const HIGHEST_STEP = 0.5;

const from = new Vector3();
const way = new Vector3();
const spot = new Vector3();

/**
 * Things that fly straight ahead for a limited time, up and down stairs too. They hit one hider at a time, and most of
 * them end at a wall.
 */
export class Missiles extends LeftThings {
  protected override readonly interval: number = 2;
  protected readonly passesWalls: boolean = false;
  /** The buff that a hit leaves. A hider that still has it isn't hit again. */
  protected readonly mark: number = 0;
  protected readonly isHeard: boolean = true;
  /** The hiders that each missile has hit. It doesn't hit them again, even if their buffs refuse its mark. */
  private readonly victims = new WeakMap<LeftThing, readonly BaseRoleEntity[]>();

  protected touches(missile: LeftThing, hider: BaseRoleEntity): boolean {
    return breastOf(hider, missile).distanceTo(missile.Model.transform.position) < missile.bullet.bulletFanRadius;
  }

  /** Fires from the user's hands, `turn` degrees to the side. A wall right in front ends the flight there. */
  shoot(used: SkillData, turn = 0): void {
    const { transform } = used.originEntity!.sp;
    const bullet = bulletOf(used);
    const [x = 0, y = 0, z = 0] = bullet.bulletMountPointPos;
    from.copy(transform.position).y += y;
    if (z > 0 && this.meetsWall(from, faceDirection(transform, way), z, used.skillCfg.hitEffect)) return;
    const { bulletSpecialEffects: name } = bullet;
    const start = Utils3D.TransformPoint(transform, new Vector3(x, 0, z));
    snapToGround(start);
    start.y += y;
    const model = this.match.mapMgr.showEffectByName(name, start);
    model.transform.rotationEuler = spot.copy(transform.rotationEuler).setY(transform.rotationEuler.y + turn);
    this.CreateInfo(model, used);
  }

  protected override act(missile: LeftThing): void {
    const { Model, bullet, skill, timeIndex } = missile;
    const { transform } = Model;
    if (this.meetsWall(transform.position, faceDirection(transform, way), 1, skill.skillCfg.hitEffect)) return this.remove(missile);
    const seconds = timeIndex / this.rate;
    spot.copy(way).multiplyScalar(bullet.bulletFlySpeed / this.rate).add(transform.position);
    // It stays at the same height above the floor. Beyond an edge it flies straight on.
    const [, height = 0] = bullet.bulletMountPointPos;
    const floor = this.floorUnder(spot, missile.originHeight - height, missile);
    if (floor !== undefined) missile.originHeight = floor + height;
    spot.y = missile.originHeight - 0.5 * bullet.bulletGravity * seconds ** 2;
    transform.position = spot;
    const victims = this.victims.get(missile) ?? [];
    const victim = this.hiders.find(
      hider => this.touches(missile, hider) && !victims.includes(hider) && hider.stateSystem.canBeAttack() && !hider.attrSystem.hasBuff(this.mark),
    );
    if (!victim) return;
    this.victims.set(missile, [...victims, victim]);
    this.hit(missile, victim);
  }

  /** The height of the floor at this point. Undefined if there's no floor at about this level. */
  protected floorUnder({ x, z }: Vector3, level: number, _missile: LeftThing): number | undefined {
    const { succeeded, point } = castGround(x, level, z);
    return succeeded && Math.abs(point.y - level) < HIGHEST_STEP ? point.y : undefined;
  }

  private hit(missile: LeftThing, hider: BaseRoleEntity): void {
    const { bullet, skill } = missile;
    const { hitEffect, hitSound } = skill.skillCfg;
    if (bullet.triggerIfDevastate) this.remove(missile);
    hider.skillSystem.beAttack(skill.clone());
    if (this.isHeard) playSound(hider, hitSound);
    spot.copy(hider.sp.transform.position).y += 1;
    this.match.mapMgr.showEffectForTimeByName(hitEffect, spot, HIT_MS);
  }

  private meetsWall(at: Vector3, ahead: Vector3, reach: number, hitEffect: string): boolean {
    if (this.passesWalls) return false;
    const { succeeded, point } = castWall(at, ahead, reach);
    if (succeeded) this.match.mapMgr.showEffectForTimeByName(hitEffect, point, WALL_HIT_MS);
    return succeeded;
  }
}

/** The point of a hider that the missile aims at, as its row says. The vector is shared. */
export function breastOf({ sp }: BaseRoleEntity, { bullet }: LeftThing): Vector3 {
  const breast = spot.copy(sp.transform.position);
  breast.y += bullet.bulletMountPointPos[1] ?? 0;
  return breast;
}
