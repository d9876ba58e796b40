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

/** What cools down apart from each other. */
export enum SkillKind {
  Conversion = 1,
  Traction,
  Gift,
  Attack,
}

/** The skills that a figure has, which of them are ready, and what others do to it. */
export class SkillSystem extends HitTaker {
  /** What AI must know, by the ids of the skills. Whoever has their classes hands it down. */
  static uses: Readonly<Record<number, SkillUse>> = {};

  /** Normal attacks; what the skin adds to them; and how a boss converts and tows. */
  skills: SkillData[] = [];
  giftSkill: SkillData[] = [];
  transskills: SkillData[] = [];
  tractionskills: SkillData[] = [];
  /** A hider's own skill, by its id. */
  readonly selfSkillInplayer: Record<number, SkillData> = {};

  /** It's using a carried thing; it has just fled by a skill; it has just cloaked itself. */
  isuseskill = false;
  isuseSkillEscape = false;
  isuseSkillCangni = false;
  isAutoSelSkill = false;
  /** Once a while has passed since the hunter came. */
  canuseSkillBystart = false;
  /** At whom an AI hider's own skill goes. */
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

  /** The first one stays. */
  addSelfSkillByKey(id: number, skill: SkillData): void {
    this.selfSkillInplayer[id] ??= skill;
  }

  getSelfSkillByKey(id: number): SkillData | undefined {
    return this.selfSkillInplayer[id];
  }

  // ---- Cool-downs, in game time. The player's buttons count their own.

  canPlaySkill(kind: SkillKind): boolean {
    return this.entity.bttree.database.getDataByName('SelSkill') === null && kind in SkillKind && !this.cooling.has(kind);
  }

  setSkillTime(ms = 0, kind: SkillKind): void {
    if (ms === 0 || (GameConst.debug_notSkillCd && this.entity.isMainRole)) return;
    this.cooling.add(kind);
    timer.once(ms, this, () => this.cooling.delete(kind), [], false);
  }

  initSelfSkillByKey(id: number): void {
    this.readyOwn[id] = true;
  }

  canPlaySelfSkillByKey(id: number): boolean {
    return this.readyOwn[id] ?? false;
  }

  setSelfSkillCdByKey(ms: number, id: number): void {
    this.readyOwn[id] = false;
    timer.once(ms, this, this.initSelfSkillByKey, [id], false);
  }

  setSelfScape(ms: number): void {
    this.isuseSkillEscape = true;
    timer.once(ms, this, () => (this.isuseSkillEscape = false), [], false);
  }

  setCangni(ms: number): void {
    this.isuseSkillCangni = true;
    timer.once(ms, this, () => (this.isuseSkillCangni = false), [], false);
  }

  setcanuseSkillBystart(ms: number): void {
    this.canuseSkillBystart = false;
    timer.once(ms, this, () => (this.canuseSkillBystart = true), [], false);
  }

  // ---- What AI asks before it strikes

  /** Whether it's used from afar, so that nobody steps back for it. */
  checkSkillType({ skillCfg }: SkillData): boolean {
    return SkillSystem.uses[skillCfg.id]?.isFromAfar ?? false;
  }

  /** Whether it's good for something now, wherever it aims. */
  isOfUse({ skillCfg }: SkillData): boolean {
    return SkillSystem.uses[skillCfg.id]?.isOfUse?.(this.entity) ?? true;
  }

  checkSkillPreJudgment(skill: SkillData, target: BaseRoleEntity): Aim {
    const found = aim(this.entity, skill, target, this.aimMemory);
    if (AimLines.isWanted) this.aimLines.show(this.entity, target, skill.skillCfg, found);
    return found;
  }

  /** Whether a hider's own skill would be worth it now. */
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

  /** A crystal does it to who fails too often. */
  beThrownBack(): void {
    const blow = crystalBlow();
    if (blow) this.beAttack(blow);
  }
}

function draw(skills: readonly SkillData[]): SkillData | undefined {
  return skills[RandomNum(0, skills.length - 1)]?.clone();
}
