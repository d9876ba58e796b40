import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinRoleRow } from '../../services/config/rows/characters.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import type { SkillData } from '../../world/skill/SkillData.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import type { BTDatabase } from '../../world/tree/BTDatabase.ts';
import type { GameManager } from '../GameManager.ts';
import { controlsOf, type Control } from '../controls.ts';
import { isAble } from '../shared/ableToAct.ts';
import type { InteractionChecks } from './InteractionChecks.ts';

const LONG_TIP_MS = 2000;
const POTION = 30101;
/** Orbs lie about, and can't be used. */
const ORB = 1;

/** Carried things that say so while they already work, by their skills. */
const STILL_WORKING: Record<number, string> = {
  30202: '当前已有隐身效果,请稍后再使用',
  30201: '当前已有加速效果,请稍后再使用',
  30102: '当前已有净化效果,请稍后再使用',
  30204: '当前已有位移效果,请稍后再使用',
  30203: '当前已有护符效果,请稍后再使用',
  30205: '当前已有真视之瞳,请稍后再使用',
  30206: '当前已有替身玩偶,请稍后再使用',
  30207: '当前已有幻象魔镜,请稍后再使用',
  30104: '当前已有烟雾效果,请稍后再使用',
  30105: '当前已有潜行效果,请稍后再使用',
  30301: '当前已有火之提灯效果,请稍后再使用',
  30302: '当前已有水之号角效果,请稍后再使用',
  30303: '当前已有风之沙漏效果,请稍后再使用',
  30304: '当前已有雷之锁链效果,请稍后再使用',
};

/**
 * What the player's buttons do. Each deed is tested anew when its button is pressed, and then written into the blackboard of
 * the player's hider, whose tree does the rest. A refusal says why, and changes nothing.
 */
export class PlayerDeeds {
  /** The skill button's choice comes at the end of the frame. */
  private isChoosing = false;

  constructor(
    private readonly match: GameManager,
    private readonly offers: InteractionChecks,
    private readonly onLeaveHiding: () => void,
  ) {}

  /** Binds the buttons, as often as the match gives the controls back. */
  bind(): void {
    const { gameViewMgr: hud } = this.match;
    hud.setPickBtnClick(this.pick, this);
    hud.setHideBtnClick(this.hide, this);
    hud.setExHideBtnClick(this.leaveHiding, this);
    hud.setTreatBtnClick(this.treat, this);
    hud.setInstallBtnClick(this.workCrystal, this);
  }

  bindSkills(): void {
    const { gameViewMgr: hud, roleEntity } = this.match;
    const { skillID, SpecialSkill } = roleEntity!.roleData.skinCfg as SkinRoleRow;
    const config = ConfigMgr.instance;
    const [gift, own] = [config.getSkillById(skillID[0]!), config.getSkillById(SpecialSkill[0]!)];
    hud.setSneakBtnClick(this.sneak, this);
    hud.setSkillIcon(config.getSkillIconById(skillID[0]!));
    hud.setSkillBtnClick(() => this.useGift(), gift?.cdTime ?? 0);
    hud.setSkillBtnCoolTimeClick(() => {});
    hud.setroleSelfSkillIcon(config.getSkillIconById(SpecialSkill[0]!));
    hud.setroleSelfSkillBtnClick(() => this.useOwn(), own?.cdTime ?? 0);
    hud.setPropBtnClick(slot => this.useProp(slot));
  }

  private get player(): BaseRoleEntity {
    return this.match.roleEntity!;
  }

  private get board(): BTDatabase {
    return this.player.bttree.database;
  }

  /** Buttons follow once a frame, and taps may come before. */
  private has(control: Control): boolean {
    return controlsOf(this.match).has(control);
  }

  private get isInHiding(): boolean {
    return this.board.getDataByName('TargetHidePoint') !== null || this.board.getDataByName('ExTargetHidePoint') !== null;
  }

  private isTakenByOthers(record: MemoryState): boolean {
    return record.isSomeControl() && !record.isControl(this.player._index);
  }

  private hide(): void {
    const { player, offers } = this;
    if (player.stateSystem.UsingSkill || !this.has('offers')) return;
    const record = offers.tempHidePoint;
    if (!record) return UIMgr.showTips('附近无隐藏点');
    if (this.isTakenByOthers(record)) return UIMgr.showTips('隐藏点里已经有躲藏者了');
    if (!isAble(player)) return UIMgr.showTips('当前无法躲藏');
    record.addControls(player._index);
    this.board.setData('TargetHidePoint', record.entity);
    this.match.keyBoardInput.click_SneakBtn = false;
    this.match.gameViewMgr.showPropBtnAllMask(true);
  }

  private leaveHiding(): void {
    if (!this.has('wayOut')) return;
    const point = this.board.getDataByName('TargetHidePoint');
    if (this.player.stateSystem.isHide && point) this.board.setData('ExTargetHidePoint', point);
    this.onLeaveHiding();
  }

  private treat(): void {
    const { player, offers } = this;
    const record = offers.tempTreatRole;
    if (!this.has('offers')) return;
    if (!record) return UIMgr.showTips('附近没有可救援的队友');
    if (this.isTakenByOthers(record)) return UIMgr.showTips('队友正在被救援');
    if (record.entity.attrSystem.healthPoint > 0) return UIMgr.showTips('队友已被救起');
    if (this.isInHiding || !isAble(player)) return UIMgr.showTips('当前不可操作');
    record.addControls(player._index);
    this.board.setData('TreatTarget', record.entity);
  }

  private pick(): void {
    const { player, offers } = this;
    const prop = offers.tempPickProp;
    if (!this.has('offers')) return;
    if (!prop) return UIMgr.showTips('附近没有可拾取物品');
    if (!prop.canPick()) return UIMgr.showTips('该物品已被人捡走了');
    if (!player.propSystem.hasEmpityPos()) return UIMgr.showTips('道具栏位置不足');
    if (this.isInHiding || !isAble(player)) return UIMgr.showTips('当前不可拾取物品');
    const held = this.board.getDataByName('PickProp');
    if (held) {
      held.showSp(false);
      player.bttree.reset();
    }
    if (prop.cfg.type !== ORB) prop.skillData = buildSkill(prop.cfg.skillID, player, { selfBuffs: [] }) ?? prop.skillData;
    player.propSystem.addPropEntity(prop);
    this.match.gameViewMgr.updatePropBox(player.propSystem.suitPropEntities);
    prop.bindOwener(player);
    this.board.setData('PickProp', prop);
  }

  private workCrystal(): void {
    const { player, offers } = this;
    const record = offers.tempMachine;
    const { isDead, isFall, isClear, beAttackMove } = player.stateSystem;
    if (!this.has('offers')) return;
    if (!record) return UIMgr.showTips('附近无水晶（机关）', LONG_TIP_MS);
    if (record.entity.state === MachineTriggerState.triggered) return UIMgr.showTips('此水晶已经被激活', LONG_TIP_MS);
    if (this.isTakenByOthers(record)) return UIMgr.showTips('此水晶被占用了', LONG_TIP_MS);
    if (isDead || isFall || isClear || beAttackMove || player.attrSystem.healthPoint === 0) return UIMgr.showTips('当前不可操作');
    this.board.setData('TargetMahine', record.entity);
  }

  private sneak(): void {
    const { keyBoardInput } = this.match;
    if (this.has('sneak')) keyBoardInput.click_SneakBtn = !keyBoardInput.click_SneakBtn;
  }

  /** The sprint that every hider has. */
  private useGift(): boolean {
    if (!this.has('sprint') || !isAble(this.player)) return refuse('当前无法使用技能');
    if (this.isChoosing || this.board.getDataByName('SelSkill')) return false;
    this.isChoosing = true;
    timer.callLater(this, this.chooseGift);
    return true;
  }

  private chooseGift(): void {
    this.isChoosing = false;
    if (this.match.roleEntity) this.board.setData('SelSkill', this.player.skillSystem.getGiftSkill() ?? null);
  }

  private useOwn(): boolean {
    if (!this.has('ownSkill') || !isAble(this.player)) return refuse('当前无法使用技能');
    const { skinCfg } = this.player.roleData;
    const skill = this.player.skillSystem.getSelfSkillByKey((skinCfg as SkinRoleRow).SpecialSkill[0]!);
    if (skill) this.board.setData('roleSelfSkill', skill);
    return skill !== undefined;
  }

  private useProp(slot: number): void {
    const { player, board } = this;
    const prop = player.propSystem.suitPropEntities[slot];
    if (!prop || prop.cfg.type === ORB || this.isBusy || !this.has('bag')) return;
    const current = board.getDataByName('SelSkill');
    if (current && !current.isEffect) return;
    // What has worked already may be cut short.
    if (current) player.bttree.reset();
    const refusal = this.refusalOf(prop.skillData);
    if (refusal) UIMgr.showTips(refusal);
    else board.setData('SelSkill', prop.skillData.clone());
  }

  private get isBusy(): boolean {
    const { stateSystem } = this.player;
    return stateSystem.canBreakSkillBehavior() || stateSystem.isHide || stateSystem.isControlMachine || !isAble(this.player);
  }

  private refusalOf({ skillCfg: { id } }: SkillData): string | undefined {
    const { attrSystem } = this.player;
    if (id === POTION) return attrSystem.isFullHp() ? '当前血量已满,无法增加血量' : undefined;
    const tip = STILL_WORKING[id];
    if (!tip) return '暂未开放';
    return attrSystem.hasBuff(id) ? tip : undefined;
  }
}

function refuse(tip: string): false {
  UIMgr.showTips(tip);
  return false;
}
