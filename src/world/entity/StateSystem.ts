import { clock } from '../../engine/time/clock.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { BuffId } from '../skill/BuffId.ts';
import { addToFeed } from '../state/feed.ts';
import type { Hud } from '../state/Hud.ts';
import { PatternType } from '../state/PatternType.ts';
import { RoleType } from '../state/RoleType.ts';
import type { SlotId } from '../tree/BTDatabase.ts';
import { BTDataName } from '../tree/BTDataName.ts';
import type { BaseRoleEntity } from './BaseRoleEntity.ts';
import { PuppetConversion } from './PuppetConversion.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    StateSystem: StateSystem;
  }
}

declare module './BaseRoleEntity.ts' {
  interface RoleParts {
    stateSystem: StateSystem;
  }
}

/** A cloak takes effect after its wearer has stood still for this long. */
const CLOAK_AFTER_MS = 1000;
/** The only hider who loses the cloak by moving or working on a crystal. */
const CLOAKED_HIDER = '崔哲永';
/** Minions, puppets and robots have rows from here on. */
export const FIRST_MINION = 3000;

/** A figure's state, the questions whether something may be done to it, and everything that changes with time alone. */
export class StateSystem extends PuppetConversion {
  gameViewMgr: Hud | null = null;
  readonly targetHidePointId: SlotId<'TargetHidePoint'>;
  readonly targetMachineId: SlotId<'TargetMahine'>;
  readonly exTargetHidePointId: SlotId<'ExTargetHidePoint'>;
  readonly pickPropId: SlotId<'PickProp'>;
  /** The time since a summoned figure appeared, in milliseconds. */
  limitRunTimer = 0;
  /** The game time at which a robot appeared. */
  private startRunTimer: number | null = null;
  private stillSince = 0;

  /** The figure must already have its tree. */
  constructor(entity: BaseRoleEntity) {
    super(entity);
    const { database } = entity.bttree;
    this.targetHidePointId = database.getDataId(BTDataName.TargetHidePoint);
    this.targetMachineId = database.getDataId(BTDataName.TargetMahine);
    this.exTargetHidePointId = database.getDataId(BTDataName.ExTargetHidePoint);
    this.pickPropId = database.getDataId(BTDataName.PickProp);
  }

  // ---- What may be done to it

  /** False during cutscenes, because nobody can dodge while standing still. */
  canBeAttack(): boolean {
    return this.isInPlay && !this.isAbsorb && !this.isUnseen && this.entity.attrSystem.healthPoint > 0 && !this.gameMgr.night.isStill;
  }

  /**
   * Whether it sits in a hide point, where it can't be hit. If the player is the boss, a hider can be hit again as soon
   * as its model is shown.
   */
  private get isUnseen(): boolean {
    return this.isHide && !(this.entity.inPattern === PatternType.CatcherIII && this.entity.sp.active);
  }

  canAddBuff(id: number): boolean {
    return id === BuffId.Perceived && this.isInPlay;
  }

  /** Whether the figure has chosen something on the map to use or pick up. That interrupts the use of an item. */
  canBreakSkillBehavior(): boolean {
    const { database } = this.entity.bttree;
    return (
      database.getDataById(this.targetHidePointId) !== null ||
      database.getDataById(this.targetMachineId) !== null ||
      database.getDataById(this.exTargetHidePointId) !== null ||
      database.getDataById(this.pickPropId) !== null
    );
  }

  /** Despite the name, true means that it must NOT heal now. */
  canRecoveryHP(): boolean {
    return (
      !this.canBreakSkillBehavior() ||
      !this.isAble ||
      this.isHide ||
      this.isControlMachine ||
      this.isDrink
    );
  }

  override _update(): void {
    if (UserData.instance.isnoviciate && !this.entity.isMainRole) return;
    this.standUpright();
    this.updateCloak();
    if (this.isRobot) this.updateRobotLife();
    else if (this.entity.survivalTime > 0) this.updateMinionLife();
    if (this.entity.roleData.type !== RoleType.Player) return;
    this.updateBePuppet();
    if (this.entity.isMainRole && this.gameViewMgr) this.updateHud(this.gameViewMgr);
  }

  /** Takes a summoned figure out of play when its time is over. */
  makeDisable(): void {
    const { entity } = this;
    if (this.isRobot) this.dismissRobot();
    entity.hatredSystem?.resetAllHatredValue();
    if (entity.hatredSystem) entity.hatredSystem.target = null;
    entity.checkOb = false;
    entity.sp.active = false;
    this.isDead = true;
    entity.bttree.reset();
    entity.playAniByName(entity.roleData.cfg.act_standby, { restart: true });
    entity.attrSystem.removeAllBuff();
    entity.skillSystem.dropPendingHits();
    entity.setPause(true);
  }

  private get isRobot(): boolean {
    return this.entity.roleData.type === RoleType.robot;
  }

  /** Blows and turns can leave a figure tilted. */
  private standUpright(): void {
    const { transform } = this.entity.sp;
    const { rotation } = transform;
    if (rotation.x >= 0 && rotation.z >= 0) return;
    rotation.x = rotation.z = 0;
    transform.rotation = rotation;
  }

  private updateCloak(): void {
    const { attrSystem, curAniName } = this.entity;
    const hasCloak = attrSystem.hasBuff(BuffId.Cloaked);
    const isStirring = this.isMove || this.beAttackMove || curAniName === 'slip';
    if (isStirring || !hasCloak) this.stillSince = clock.currTimer;
    const isStill = clock.currTimer - this.stillSince > CLOAK_AFTER_MS;
    if (isStill && !this.isControlMachine) this.setCloaked(true);
    else if (attrSystem.attrCfg.name === CLOAKED_HIDER && (isStirring || this.isControlMachine || !hasCloak)) this.setCloaked(false);
  }

  private setCloaked(isCloaked: boolean): void {
    this.entity.attrSystem.isvisible = isCloaked;
    this.entity.changeTotransParent(isCloaked);
  }

  /** Uses the game clock, so a robot's time also runs while the robot is paused. */
  private updateRobotLife(): void {
    const { survivalTime } = this.entity;
    if (survivalTime <= 0) return;
    this.startRunTimer ??= clock.currTimer;
    this.limitRunTimer = clock.currTimer - this.startRunTimer;
    this.showRobotTime(true);
    if (this.limitRunTimer / 1000 > survivalTime) this.makeDisable();
  }

  private updateMinionLife(): void {
    const { survivalTime, roleData } = this.entity;
    if (!GameConst.isshow) this.announceMinion();
    this.limitRunTimer += clock.delta;
    const seconds = this.limitRunTimer / 1000;
    if (roleData.cfg.id >= FIRST_MINION) this.gameViewMgr?.showMonsterSurvivalTime(survivalTime, seconds);
    if (seconds <= survivalTime) return;
    this.limitRunTimer = 0;
    GameConst.isshow = false;
    this.makeDisable();
  }

  /** Announces a summoned minion. If there are several, only the first one is announced. */
  private announceMinion(): void {
    GameConst.isshow = true;
    EventMgr.instance.event(EventName.START_TIMES);
    addToFeed(this.gameMgr, { desc: 'BOSS召唤了仆从', headType: 1 });
  }

  /** Shows developers how long the robot stays. */
  private showRobotTime(isShown: boolean): void {
    if (GameConst.showbuffDesc) this.gameViewMgr?.showSkillDebug(isShown, 1, this.entity.survivalTime, this.limitRunTimer / 1000);
  }

  private dismissRobot(): void {
    const { database } = this.entity.bttree;
    this.limitRunTimer = 0;
    this.startRunTimer = null;
    if (database.getDataByName(BTDataName.SelSkill)) database.setData(BTDataName.SelSkill, null);
    database.setData(BTDataName.RobotFollowBoss, null);
    // Checks all hunters, because the robot may have changed its target since it threw the rope.
    for (const hunter of this.gameMgr.monsterCampEntities) hunter.attrSystem.removeBuffById(BuffId.RobotRope);
    const caller = this.gameMgr.hiderEntities[0];
    if (caller?.isMainRole) caller.attrSystem.removeBuffById(BuffId.RobotHelp);
    this.showRobotTime(false);
  }

  private updateHud(hud: Hud): void {
    hud.showRoleIndicationTip(isAnyTrue(this.beseen), isAnyTrue(this.behear));
    if (this.isAbsorb) EventMgr.instance.event(EventName.MainRoleBeAbsorb);
  }
}

function isAnyTrue(flags: Record<number, boolean>): boolean {
  for (const id in flags) if (flags[id]) return true;
  return false;
}
