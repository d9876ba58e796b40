import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import { UserData } from '../../services/UserData.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import type { GameManager } from '../GameManager.ts';
import { tell } from '../../world/state/feed.ts';

const ATTACK_COOL_MS = 2800;

/** What the hunter's buttons do: they write into its blackboard, and its tree does the rest. */
export class HunterDeeds {
  /** A blow or a skill has been asked for, and comes with the next frame. */
  private isChoosing = false;

  constructor(private readonly match: GameManager) {}

  bind(): void {
    const { gameViewMgr: hud, roleEntity } = this.match;
    const config = ConfigMgr.instance;
    const { skillID, summonSkill } = roleEntity!.roleData.skinCfg as SkinMonsterRow;
    const coolMs = (id: number | undefined) => (id === undefined ? 0 : (config.getSkillById(id)?.cdTime ?? 0));
    hud.setAttkBtnClick(() => this.choose(() => this.skills.getAttkSkill()), ATTACK_COOL_MS);
    hud.setAttkBtnCoolTimeClick(() => {});
    hud.setCallBtnClick(() => this.call(), coolMs(summonSkill[0]));
    hud.setSkillIcon(config.getSkillIconById(skillID[0]!));
    hud.setSkillBtnClick(() => this.useGift(), coolMs(skillID[0]));
    hud.setSkillBtnCoolTimeClick(() => {});
  }

  /** Fallen hiders can be towed and converted. */
  bindFallen(): void {
    const { gameViewMgr: hud } = this.match;
    const { tractionskills, transskills } = this.skills;
    hud.setTransferBtnClick(() => this.choose(() => this.skills.getTransSkill()), transskills[0]?.skillCfg.cdTime ?? 0);
    hud.setTractionBtnClick(() => this.choose(() => this.skills.getTractionSkill()), tractionskills[0]?.skillCfg.cdTime ?? 0);
  }

  end(): void {
    timer.clearAll(this);
    this.isChoosing = false;
  }

  private get boss(): BaseRoleEntity {
    return this.match.roleEntity!;
  }

  private get board(): BTDatabase {
    return this.boss.bttree.database;
  }

  private get skills() {
    return this.boss.skillSystem;
  }

  /** True: the button's cool-down begins. Two presses in one frame are one. */
  private choose(draw: () => SkillData | undefined): boolean {
    if (this.isChoosing || this.board.getDataByName('SelSkill')) return false;
    this.isChoosing = true;
    timer.frameOnce(1, this, () => {
      this.isChoosing = false;
      this.board.setData('SelSkill', draw() ?? null);
    });
    return true;
  }

  private useGift(): boolean {
    if (this.board.getDataByName('AbsortTarget')) {
      UIMgr.showTips('当前无法使用技能');
      return false;
    }
    return this.choose(() => {
      tell(this.match, { desc: 'BOSS使用了技能', headType: 1 });
      return this.skills.getGiftSkill();
    });
  }

  private call(): boolean {
    this.board.setData('CallEntity', this.match.monsterEntities[0] ?? null);
    UserData.instance.dailySummon++;
    return true;
  }
}

