import type { Vector3 } from '../../engine/math/Vector3.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import { BaseSystem } from '../entity/BaseSystem.ts';
import { buildSkills } from './buildSkills.ts';
import { crystalBlow } from './crystalBlow.ts';
import type { SkillData } from './SkillData.ts';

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

/** Where a target will be when a skill lands; whether that is within reach, and ahead too. */
interface Aim {
  pos: Vector3;
  can: boolean;
  angle: boolean;
}

/** The skills that a figure has, and the blows that it takes. */
export class SkillSystem extends BaseSystem {
  /** Normal attacks, and what the skin adds to them. */
  skills: SkillData[] = [];
  giftSkill: SkillData[] = [];
  transskills: SkillData[] = [];
  tractionskills: SkillData[] = [];
  isuseskill = false;
  isuseSkillEscape = false;
  isuseSkillCangni = false;
  isAutoSelSkill = false;
  /** Blows that it still reacts to, oldest first, and the last one that counted. */
  readonly beAttkSkills: SkillData[] = [];
  lastBeAttkSkill: SkillData | null = null;

  initByCfg(skin: SkinRoleRow | SkinMonsterRow): void {
    this.skills = buildSkills(skin.normalAttack, this.entity);
    this.giftSkill = buildSkills(skin.skillID, this.entity);
  }

  getAttkSkill(): SkillData | undefined {
    return this.skills[0]?.clone();
  }

  getGiftSkill(): SkillData | undefined {
    return this.giftSkill[0]?.clone();
  }

  getTransSkill(): SkillData | undefined {
    return this.transskills[0]?.clone();
  }

  getTractionSkill(): SkillData | undefined {
    return this.tractionskills[0]?.clone();
  }

  getSelfSkillByKey(_id: number): SkillData | undefined {
    return undefined;
  }

  canPlaySelfSkillByKey(_id: number): boolean {
    return false;
  }

  canPlaySkill(_kind: SkillKind): boolean {
    return this.entity.bttree.database.getDataByName('SelSkill') === null;
  }

  checkSkillType(_skill: SkillData): boolean {
    return false;
  }

  checkSkillPreJudgment({ skillCfg }: SkillData, target: BaseRoleEntity): Aim {
    const pos = target.sp.transform.position.clone();
    const can = pos.distanceTo(this.entity.sp.transform.position) < skillCfg.predictionHitDistance;
    return { pos, can, angle: can };
  }

  checkSkillTarget(): boolean {
    return false;
  }

  getFarUseSkillPoint(_target: BaseRoleEntity): Vector3 | undefined {
    return undefined;
  }

  /** A crystal does it to who fails too often. */
  beThrownBack(): void {
    const blow = crystalBlow();
    if (blow) this.beAttack(blow);
  }

  /** Everything that is done to a figure comes in here. Nothing hurts yet. */
  beAttack(blow: SkillData): void {
    blow.recover();
  }
}
