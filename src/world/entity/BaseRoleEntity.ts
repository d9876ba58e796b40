import { pool } from '../../engine/core/pool.ts';
import { Animator } from '../../engine/scene/Animator.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { timer } from '../../engine/time/timer.ts';
import type { MonsterRow, RoleRow } from '../../services/config/rows/characters.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { LookKey } from '../materials/MaterialCache.ts';
import { BornPosData } from '../state/BornPosData.ts';
import type { PatternType } from '../state/PatternType.ts';
import type { PlayerData } from '../state/PlayerData.ts';
import type { PlayerGameInfo } from '../state/PlayerGameInfo.ts';
import { RoleType } from '../state/RoleType.ts';
import type { BTTree } from '../tree/BTTree.ts';
import type { CareerType } from './CareerType.ts';
import { ClipPlayer } from './ClipPlayer.ts';
import { clipRate, gaitRate } from './clipRate.ts';
import type { ClipDef } from './clips.ts';
import { EntitySysMgr } from './EntitySysMgr.ts';
import { recoverAttached } from './recoverAttached.ts';
import { RoleBone } from './RoleBone.ts';
import { RoleLook } from './RoleLook.ts';
import { SenseLines } from './SenseLines.ts';

declare module '../../shell/events/EventName.ts' {
  interface EventPayloads {
    /** Its health or state has changed. */
    UpdateHeadIcon: [who: BaseRoleEntity];
    RoleFallDown: [who: BaseRoleEntity];
    RoleTreat: [who: BaseRoleEntity];
    RoleDead: [who: BaseRoleEntity];
    RoleBecomePuppet: [who: BaseRoleEntity];
  }
}

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    SelfEntity: BaseRoleEntity;
    /** The player's own. */
    MainRoleEntity: BaseRoleEntity;
    // The match's own lists: who comes later appears in them.
    AllEntities: readonly BaseRoleEntity[];
    PlayerCampEntities: readonly BaseRoleEntity[];
    AIRoleEntities: readonly BaseRoleEntity[];
    BossEntities: readonly BaseRoleEntity[];
    MonsterEntities: readonly BaseRoleEntity[];
    MonsterCampEntities: readonly BaseRoleEntity[];
    CallRobotCampEntities: readonly BaseRoleEntity[];

    TreatTarget: BaseRoleEntity;
    lockTarget: BaseRoleEntity;
    /** The minion that a boss may summon. */
    CallEntity: BaseRoleEntity;
    RobotFollowBoss: BaseRoleEntity;
    BeControlByTarget: BaseRoleEntity;
    substituteTarget: BaseRoleEntity;
    // Whom a boss deals with: absorbed, fallen, towed, in the circle, and whom it would like to tow.
    AbsortTarget: BaseRoleEntity;
    fallTarget: BaseRoleEntity;
    tracTarget: BaseRoleEntity;
    transTarget: BaseRoleEntity;
    PretracTarget: BaseRoleEntity;
  }
}

/** The parts of a figure, by the field that holds them. The owner of a part adds its line beside its class. */
export interface RoleParts {}
export interface BaseRoleEntity extends RoleParts {}

/**
 * A figure of a match: a hider, a hunter, its minion, a puppet or a robot. Whoever builds it gives it a record, a tree,
 * its parts in the order of their updates, and a model.
 */
export class BaseRoleEntity {
  // ---- Who it is
  roleData!: PlayerData;
  gameInfo!: PlayerGameInfo;
  /** The kind of match that it was built for. */
  inPattern!: PatternType;
  /** The player's own figure. */
  isMainRole = false;
  /** The index of its record: its place among its own kind. */
  _index!: number;
  /** Its place among all figures of the match. */
  _globalIndex!: number;
  _hiderIndex!: number;
  /** How well an AI hider works a crystal. */
  AiLevel!: number;
  CareerType?: CareerType;

  // ---- Its model
  sp!: Node3D;
  readonly roleBone = new RoleBone();
  sp_head: Node3D | null = null;
  handPoint: Node3D | null = null;
  chestPoint: Node3D | null = null;

  // ---- Its parts
  readonly sysMgr = new EntitySysMgr<BaseRoleEntity>(this);
  bttree!: BTTree;

  // ---- How it is
  /** On the field: neither hidden nor escaped nor out of play. */
  checkOb = true;
  /** Neither its parts nor its tree move: it isn't up yet, or out of play. Shots hold everybody by themselves. */
  isPause = false;
  /** Those who stand in its way, by their `_globalIndex`. */
  readonly overlapGroup: number[] = [];
  bornPosData = BornPosData.create();
  /** Seconds that it stays; −1 and 0: no end. */
  survivalTime = -1;
  /** Seconds that it takes for a crystal. */
  WaterTime = 0;
  /** What a speed of 1 unit a second is in one frame. */
  Speedrate = 0.0166;
  /** An AI hider wants to flee. */
  willEscape = false;
  /** It may change its mind about that. */
  changeEscape = true;
  besee = false;

  private readonly clips = new ClipPlayer();
  private readonly look = new RoleLook(this);
  private readonly lines = SenseLines.make();

  constructor(readonly id: number) {}

  get animator(): Animator | null {
    return this.clips.animator;
  }

  /** The clip that it was last told to play. */
  get curAniName(): string | null {
    return this.clips.curAniName;
  }

  setRoleData(data: PlayerData): this {
    this.roleData = data;
    return this;
  }

  setBTtree(tree: BTTree): this {
    this.bttree = tree;
    return this;
  }

  setGameInfo(info: PlayerGameInfo): this {
    this.gameInfo = info;
    return this;
  }

  setSpriteModel(sp: Node3D): this {
    this.sp = sp;
    this.roleBone.initSp(sp);
    this.clips.animator = Utils3D.getComponet(sp, Animator);
    this.sp_head = Utils3D.getChildByName(sp, 'Bip001 Head');
    this.handPoint = Utils3D.getChildByName(sp, 'Bip001 R Finger0');
    this.chestPoint = Utils3D.getChildByName(sp, 'Bip001 Spine1');
    return this;
  }

  initentityCareer(row: RoleRow): void {
    if (row.orient >= 1 && row.orient <= 5) this.CareerType = row.orient - 1;
  }

  update(): void {
    if (this.isPause || this.isHeld) return;
    this.sysMgr.update();
    // A part may have paused the figure just now; its tree still has to tell what became of it.
    this.bttree.update();
  }

  /** Robots go on in a shot. */
  private get isHeld(): boolean {
    return this.stateSystem.gameMgr.night.isStill && this.roleData.type !== RoleType.robot;
  }

  setPause(isPause: boolean): void {
    this.isPause = isPause;
  }

  // ---- Walking

  /** The step of one frame. It's negative: figures walk against their node's forward. Two slows may stop one, but not turn him round. */
  getSpeed(): number {
    return -this.tableSpeed() * this.Speedrate * Math.max(0, this.attrSystem.speedPer);
  }

  private tableSpeed(): number {
    const { cfg, type } = this.roleData;
    if (type === RoleType.Boss || type === RoleType.Monster) return (cfg as MonsterRow).runSpeed;
    if (this.stateSystem.isFall) return (cfg as RoleRow).crawlSpeed;
    return this.stateSystem.isSneak ? cfg.sneakSpeed : cfg.walkSpeed;
  }

  /** The rate of the walking clip for a step. */
  getRoleActAnimatorSpeed(speed: number, isSneaking = false, isRunning = false): number {
    if (this.roleData.type === RoleType.Boss) return this.getBossActAnimatorSpeed(speed, isRunning);
    return gaitRate(speed, isSneaking ? 'roleSneak' : 'roleWalk');
  }

  getBossActAnimatorSpeed(speed: number, isRunning = false): number {
    if (this.roleData.type === RoleType.Puppet) return gaitRate(speed, 'puppetWalk');
    return gaitRate(speed, isRunning ? 'monsterRun' : 'monsterWalk');
  }

  getRoleActAnimatorSpeedArrs(speed: number, speedRange: readonly number[], actionRange: readonly number[]): number {
    return clipRate(speed, speedRange, actionRange);
  }

  addOverLap(index: number): void {
    if (!this.overlapGroup.includes(index)) this.overlapGroup.push(index);
  }

  removeOverLap(index: number): void {
    const at = this.overlapGroup.indexOf(index);
    if (at >= 0) this.overlapGroup.splice(at, 1);
  }

  // ---- Clips

  /** A clip that already plays goes on at the new speed, and then nobody waits for its end. */
  playAni(clip: ClipDef, crossFade: boolean, offset = 0, waitEnd = false, force = false, speed = 1): Promise<void> | undefined {
    // Each character has a gait of its own.
    const name = clip.name === 'walk' || clip.name === 'run' ? this.roleData.cfg.act_move : clip.name;
    return this.clips.play(name, crossFade, offset, waitEnd ? clip.time : null, force, speed);
  }

  playAniByName(name: string, crossFade = true, time = 2000, offset = 0, waitEnd = false, force = false, speed = 1): Promise<void> | undefined {
    return this.clips.play(name, crossFade, offset, waitEnd ? time : null, force, speed);
  }

  /** The next clip starts anew even if it already plays. */
  resetAni(): void {
    this.clips.curAniName = null;
  }

  /** In the middle of its clip it has been out of sight. */
  resumeAni(): void {
    this.clips.resume();
  }

  // ---- Looks

  changeMat(key: LookKey, restoreTexture = false): void {
    this.look.changeMat(key, restoreTexture);
  }

  playYsAni(isFaded: boolean): void {
    this.look.fade(isFaded);
  }

  changeTotransParent(isCloaked: boolean): void {
    this.look.setCloaked(isCloaked);
  }

  /** For developers. */
  setPixelLineSp(): void {
    this.lines?.putUnder(this.sp);
  }

  setEyePixelLineSp(distance = 1, halfAngle = 10): void {
    this.lines?.showSight(distance, halfAngle);
  }

  setEarPixelLineSp(radius = 1): void {
    this.lines?.showHearing(radius);
  }

  // ---- What happens to it

  /** Having changed its mind about fleeing, it keeps to that for a while. */
  setEscape(ms: number): void {
    if (!this.changeEscape) return;
    this.changeEscape = false;
    timer.once(ms, this, this.allowEscape);
  }

  private allowEscape(): void {
    this.changeEscape = true;
  }

  /** Three misses in a row: the crystal throws it back. */
  onMachineFailResile(): void {
    this.skillSystem.beThrownBack();
  }

  /** Once, when its match is cleared away. Model and effects go back to their pools. */
  destroy(): void {
    timer.clearAll(this);
    this.attrSystem.removeAllBuff(); // first: they take back what they did to models, screen and sound
    this.bttree.end();
    this.sysMgr.destroy();
    this.lines?.destroy();
    if (this.sp) this.giveModelBack();
    this.clips.end();
    this.bornPosData.recover();
  }

  private giveModelBack(): void {
    recoverAttached(this.sp);
    this.stateSystem.removeAbsorbEff();
    this.look.restore();
    if (this.animator) this.animator.speed = 1;
    this.sp.removeSelf();
    pool.give(this.sp.name, this.sp);
  }
}
