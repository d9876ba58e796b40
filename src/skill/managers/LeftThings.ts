import { removeFrom } from '../../engine/core/removeFrom.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { FRAME_MS, framesPassed } from '../../engine/time/frames.ts';
import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { BulletRow } from '../../services/config/rows/skills.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { buildBulletSkill } from '../../world/skill/buildSkills.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import type { SkillManager } from './SkillManager.ts';

/** Something that a skill has left on the map. */
export interface LeftThing {
  Model: Node3D;
  bullet: BulletRow;
  /** Its effect on the figures that it reaches. `originEntity` is the figure that left it. */
  skill: SkillData;
  /** The number of updates so far. */
  timeIndex: number;
  /** The height at which it would be without gravity. */
  originHeight: number;
}

/** Updates and removes all things of one kind. During cutscenes they stand still, as all figures do. */
export abstract class LeftThings implements SkillManager {
  protected match!: MatchState;
  /** Everything of this kind that is in the match now, oldest first. */
  protected readonly things: LeftThing[] = [];
  /** The number of frames between two updates. */
  protected readonly interval: number = 4;
  private framesSince = 0;
  private isrecovery = true;
  /** The skills of the figures that have left something in this match, one for each figure. */
  private readonly skills: SkillData[] = [];

  /** Updates one thing. */
  protected abstract act(thing: LeftThing): void;

  init(match: MatchState): void {
    this.match = match;
    this.isrecovery = false;
  }

  /** Registers a model that has been put on the map. If the match is already over, the model is removed immediately. */
  CreateInfo(model: Node3D, used: SkillData): void {
    if (this.isrecovery) return this.match?.mapMgr.recoverEffect(model);
    const bullet = bulletOf(used);
    const thing: LeftThing = { Model: model, bullet, skill: this.skillOf(used, bullet), timeIndex: 0, originHeight: model.transform.position.y };
    if (this.things.push(thing) > 1) return;
    this.framesSince = 0;
    timer.frameLoop(1, this, this.onUpdate);
  }

  /** Removes everything, starting with the latest. */
  removeAllBullet(): void {
    while (this.things.length > 0) this.remove(this.things.at(-1)!);
  }

  recovery(): void {
    this.isrecovery = true;
    this.removeAllBullet();
    for (const skill of this.skills.splice(0)) skill.recover();
  }

  protected remove(thing: LeftThing): void {
    if (!removeFrom(this.things, thing)) return;
    this.match.mapMgr.recoverEffect(thing.Model);
    if (this.things.length === 0) timer.clearAll(this);
  }

  protected get hiders(): readonly BaseRoleEntity[] {
    return this.match.playerCampEntities;
  }

  /** The number of updates per second. */
  protected get rate(): number {
    return 1000 / FRAME_MS / this.interval;
  }

  /** Updates all things. After a long frame it makes up for missed updates, so that missiles don't jump over a hider. */
  private onUpdate(): void {
    if (this.match.night.isStill) return;
    for (this.framesSince += framesPassed(); this.framesSince >= this.interval && this.things.length > 0; this.framesSince -= this.interval) this.look();
  }

  private look(): void {
    for (let i = this.things.length - 1; i >= 0; i--) {
      const thing = this.things[i];
      if (!thing?.Model.active) continue;
      if (++thing.timeIndex >= thing.bullet.bulletLifeTime * this.rate) this.remove(thing);
      else this.act(thing);
    }
  }

  private skillOf(used: SkillData, bullet: BulletRow): SkillData {
    const known = this.skills.find(({ skillCfg, originEntity }) => skillCfg === used.skillCfg && originEntity === used.originEntity);
    if (known) return known;
    const skill = buildBulletSkill(used, bullet);
    this.skills.push(skill);
    return skill;
  }
}

export function bulletOf({ skillCfg }: SkillData): BulletRow {
  return ConfigMgr.instance.getBulletCfg(skillCfg.bulletID[0]!)!;
}
