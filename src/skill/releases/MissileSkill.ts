import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { SkillRow } from '../../services/config/rows/skills.ts';
import { Bullet203Mgr } from '../managers/Bullet203Mgr.ts';
import type { Missiles } from '../managers/Missiles.ts';
import { Trap206Mgr } from '../managers/Trap206Mgr.ts';
import { Trap208Mgr } from '../managers/Trap208Mgr.ts';
import { GiftSkill } from './GiftSkill.ts';

/** The missiles of each skill. */
const MISSILES: Readonly<Record<number, Missiles>> = { 203: Bullet203Mgr.instance, 206: Trap206Mgr.instance, 208: Trap208Mgr.instance };
/** The height of the effect before the shot, in metres above the feet. */
const HEIGHTS: Readonly<Record<number, number>> = { 208: 1 };

/** Makes a boss fire a missile. The manager of the missiles then moves it. */
export class MissileSkill extends GiftSkill {
  protected override placeEffect(out: Vector3): void {
    super.placeEffect(out);
    out.y += HEIGHTS[this.skill.skillCfg.id] ?? 0;
  }

  protected override work({ id }: SkillRow): void {
    MISSILES[id]?.shoot(this.skill);
  }
}
