import { Color } from '../../engine/math/Color.ts';
import { Quaternion } from '../../engine/math/Quaternion.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { PixelLine } from '../../engine/scene/PixelLine.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { Vector3Ex } from '../../shell/three/Vector3Ex.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { castGround, topOf } from '../../world/rays/ground.ts';
import { SkillCounts } from '../../world/skill/SkillCounts.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import { LeftThings, type LeftThing } from './LeftThings.ts';

/** How far the circle's centre, from which all distances are measured, is below its model. In metres. */
const CENTRE_BELOW = 0.08;
const MOST_LINES = 10_000;
/** The time that a boss needs to create the next circle, in milliseconds. */
const NEXT_MS = 2000;
/** The slope of stairs: metres of height per metre. */
const STAIRS = 0.6;

const turn = new Quaternion();

/** The circle in which a boss converts fallen hiders. There's at most one: a new one replaces it. */
export class TrapTransMgr extends LeftThings {
  static readonly instance = new TrapTransMgr();

  private readonly centre = new Vector3();
  private radius = 10;
  private rim: PixelLine | null = null;

  override CreateInfo(model: Node3D, used: SkillData): void {
    this.removeAllBullet();
    this.centre.copy(model.transform.position).y -= CENTRE_BELOW;
    layOnFloor(model);
    super.CreateInfo(model, used);
    const circle = this.things[0];
    if (!circle) return;
    this.radius = circle.bullet.bulletFanRadius;
    if (GameConst.debug_transLine) this.showRadius(model);
  }

  /** The circle's centre. Null if there's no circle. */
  getTransPos(): Vector3 | null {
    return this.things.length > 0 ? this.centre : null;
  }

  getTransRadius(): number {
    return this.radius;
  }

  /** The time until the circle ends, in milliseconds. −1 if there's no circle. */
  getTransHasTime(): number {
    const circle = this.things[0];
    return circle ? (circle.bullet.bulletLifeTime - circle.timeIndex / this.rate) * 1000 : -1;
  }

  /** Whether there's a circle that doesn't end before a boss could create the next one. */
  get lasts(): boolean {
    return this.getTransHasTime() > NEXT_MS;
  }

  protected override act(circle: LeftThing): void {
    for (const hider of this.hiders) {
      const { isDown, isAbsorb, isEnterbsorb } = hider.stateSystem;
      const isCaught = isDown && this.isInside(circle, hider);
      if (isCaught && !isAbsorb) absorb(circle.skill, hider);
      else if (!isCaught && isEnterbsorb) release(circle.skill, hider);
    }
  }

  protected override remove(circle: LeftThing): void {
    for (const hider of this.hiders) if (hider.stateSystem.isEnterbsorb) release(circle.skill, hider);
    this.rim?.destroy();
    this.rim = null;
    super.remove(circle);
  }

  /** Shows the radius to developers. */
  private showRadius(model: Node3D): void {
    const { x, y, z } = model.transform.scale;
    this.rim = model.addChild(new PixelLine(MOST_LINES, 'radius'));
    this.rim.transform.localScale = new Vector3(1 / x, 1 / y, 1 / z);
    Utils3D.drawCircle(this.rim, this.radius, 32, Color.GREEN);
  }

  private isInside({ bullet }: LeftThing, { sp }: BaseRoleEntity): boolean {
    const { position } = sp.transform;
    const [below = 0, above = 0] = bullet.bulletFanHeight;
    const height = position.y - this.centre.y;
    // On stairs, a hider right next to the boss may be much higher or lower than the circle's centre.
    const slope = STAIRS * Math.hypot(position.x - this.centre.x, position.z - this.centre.z);
    return height > below - slope && height < above + slope && position.distanceTo(this.centre) < this.radius;
  }
}

/** Lays the circle's model on the floor. On stairs and slopes that tilts it. */
function layOnFloor({ transform }: Node3D): void {
  const { x, y, z } = transform.position;
  const floor = castGround(x, y, z);
  if (!floor.succeeded) return;
  transform.position = new Vector3(x, topOf(floor), z);
  transform.rotation = turn.setFromUnitVectors(Vector3Ex.UP, floor.normal);
}

/**
 * The change of a hider's `speedPer` in the circle. It's added and later subtracted, so that other changes stay in
 * effect.
 */
const slowing = ({ effectCfgs }: SkillData) => -(numbers(effectCfgs[0]?.effectValue1)[0] ?? -1) - 1;

const numbers = (value: number | number[] | undefined) => (Array.isArray(value) ? value : []);

function absorb(skill: SkillData, { stateSystem, attrSystem, gameInfo }: BaseRoleEntity): void {
  const [effect] = skill.effectCfgs;
  const [, lossByEnergy = 0, loss = 0] = numbers(effect?.effectValue1);
  const [struggleScale = 1, struggleMs = 0] = numbers(effect?.effectValue2);
  if (!stateSystem.isEnterbsorb) attrSystem.speedPer += slowing(skill);
  Object.assign(stateSystem, {
    isAbsorb: true,
    isEnterbsorb: true,
    soulFeederParamA: lossByEnergy,
    soulFeederParamB: loss,
    toPuppetScaleParam: struggleScale,
    toPuPpetScaleTime: struggleMs,
  });
  gameInfo.beAbsorbNum++;
  SkillCounts.current?.reach(skill);
}

function release(skill: SkillData, { stateSystem, attrSystem }: BaseRoleEntity): void {
  stateSystem.isAbsorb = stateSystem.isEnterbsorb = false;
  attrSystem.speedPer -= slowing(skill);
}
