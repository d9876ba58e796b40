import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { timer } from '../../engine/time/timer.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { RandomNum } from '../../shell/numbers/chance.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { aim, AimMemory, chooseOwnSkillTarget, findBackOffPoint, type Aim } from './aiming.ts';
import { AimLines } from './AimLines.ts';
import { buildSkills } from './buildSkills.ts';
import { crystalBlow } from './crystalBlow.ts';
import { HitTaker } from './HitTaker.ts';
import type { SkillData } from './SkillData.ts';
import type { SkillUse } from './SkillUse.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    SkillSystem: SkillSystem;
  }
}

declare module '../entity/BaseRoleEntity.ts' {
  interface RoleParts {
    skillSystem: SkillSystem;
  }
}

/** Kinds of skill with separate cool-downs. */
export enum SkillKind {
  Conversion = 1,
  Traction,
  Gift,
  Attack,
}

/** A figure's skills, their cool-downs, and the effects of others' skills on the figure. */
export class SkillSystem extends HitTaker {
  /** What AI must know about each skill, by the skill's id. Set from outside, because the classes of skills are in a higher folder. */
  static uses: Readonly<Record<number, SkillUse>> = {};

  /** The normal attacks. */
  skills: SkillData[] = [];
  /** The special skills of the skin. */
  giftSkill: SkillData[] = [];
  /** A boss's skills for converting fallen hiders. */
  transskills: SkillData[] = [];
  /** A boss's skills for towing fallen hiders. */
  tractionskills: SkillData[] = [];
  /** A hider's own skill, by the skill's id. */
  readonly selfSkillInplayer: Record<number, SkillData> = {};

  /** Whether it's using a prop. */
  isuseskill = false;
  /** Whether it has just used a skill to flee. */
  isuseSkillEscape = false;
  /** Whether it has just cloaked itself. */
  isuseSkillCangni = false;
  isAutoSelSkill = false;
  /** Whether an AI hider may use its own skill. That's only allowed some time after the hunter's arrival. */
  canuseSkillBystart = false;
  /** The target of an AI hider's own skill. */
  skillTarget: Node3D | null = null;

  private skin: Partial<SkinMonsterRow> = {};
  private readonly cooling = new Set<SkillKind>();
  private readonly readyOwn: Record<number, boolean> = {};
  private readonly aimMemory = new AimMemory();
  private readonly aimLines = new AimLines();

  initByCfg(skin: SkinRoleRow | SkinMonsterRow): void {
    this.skin = skin as Partial<SkinMonsterRow>;
    this.skills = buildSkills(skin.normalAttack, this.entity);
    this.giftSkill = buildSkills(skin.skillID, this.entity);
  }

  AddTransSkill(): void {
    this.transskills = buildSkills([this.skin.transversionSkill ?? 0], this.entity);
  }

  AddTractionSkill(): void {
    this.tractionskills = buildSkills([this.skin.tractionSkill ?? 0], this.entity);
  }

  // ---- One use of a skill

  getAttkSkill(): SkillData | undefined {
    return draw(this.skills);
  }

  getGiftSkill(): SkillData | undefined {
    return draw(this.giftSkill);
  }

  getTransSkill(): SkillData | undefined {
    return draw(this.transskills);
  }

  getTractionSkill(): SkillData | undefined {
    return draw(this.tractionskills);
  }

  /** Does nothing if the hider already has this skill. */
  addSelfSkillByKey(id: number, skill: SkillData): void {
    this.selfSkillInplayer[id] ??= skill;
  }

  getSelfSkillByKey(id: number): SkillData | undefined {
    return this.selfSkillInplayer[id];
  }

  // ---- Cool-downs in game time. The player's buttons have timers of their own.

  canPlaySkill(kind: SkillKind): boolean {
    return this.entity.bttree.database.getDataByName('SelSkill') === null && kind in SkillKind && !this.cooling.has(kind);
  }

  setSkillTime(ms = 0, kind: SkillKind): void {
    if (ms === 0 || (GameConst.debug_notSkillCd && this.entity.isMainRole)) return;
    this.cooling.add(kind);
    timer.once(ms, this, () => this.cooling.delete(kind));
  }

  initSelfSkillByKey(id: number): void {
    this.readyOwn[id] = true;
  }

  canPlaySelfSkillByKey(id: number): boolean {
    return this.readyOwn[id] ?? false;
  }

  setSelfSkillCdByKey(ms: number, id: number): void {
    this.readyOwn[id] = false;
    timer.once(ms, this, () => this.initSelfSkillByKey(id));
  }

  setSelfScape(ms: number): void {
    this.isuseSkillEscape = true;
    timer.once(ms, this, () => (this.isuseSkillEscape = false));
  }

  setCangni(ms: number): void {
    this.isuseSkillCangni = true;
    timer.once(ms, this, () => (this.isuseSkillCangni = false));
  }

  setcanuseSkillBystart(ms: number): void {
    this.canuseSkillBystart = false;
    timer.once(ms, this, () => (this.canuseSkillBystart = true));
  }

  // ---- Questions of AI before it uses a skill

  /** Whether the skill works from a distance, so that AI needn't step back before it. */
  checkSkillType({ skillCfg }: SkillData): boolean {
    return SkillSystem.uses[skillCfg.id]?.isFromAfar ?? false;
  }

  /** Whether the skill would be useful now, apart from the aim. */
  isOfUse({ skillCfg }: SkillData): boolean {
    return SkillSystem.uses[skillCfg.id]?.isOfUse?.(this.entity) ?? true;
  }

  checkSkillPreJudgment(skill: SkillData, target: BaseRoleEntity): Aim {
    const found = aim(this.entity, skill, target, this.aimMemory);
    if (AimLines.isWanted) this.aimLines.show(this.entity, target, skill.skillCfg, found);
    return found;
  }

  /** Whether an AI hider should use its own skill now. Also chooses `skillTarget`. */
  checkSkillTarget(): boolean {
    if (!this.canuseSkillBystart) return false;
    for (const id in this.selfSkillInplayer) if (!this.isOfUse(this.selfSkillInplayer[id]!)) return false;
    const target = chooseOwnSkillTarget(this.entity);
    if (typeof target !== 'boolean') this.skillTarget = target.sp;
    return target !== false;
  }

  getFarUseSkillPoint(target: BaseRoleEntity | null | undefined): Vector3 | undefined {
    return target ? findBackOffPoint(this.entity, target) : undefined;
  }

  /** Throws the figure back, after too many misses in a row at a crystal. */
  beThrownBack(): void {
    const blow = crystalBlow();
    if (blow) this.beAttack(blow);
  }
}

function draw(skills: readonly SkillData[]): SkillData | undefined {
  return skills[RandomNum(0, skills.length - 1)]?.clone();
}
