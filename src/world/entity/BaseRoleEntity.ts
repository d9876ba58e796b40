import { pool } from '../../engine/core/pool.ts';
import { removeFrom } from '../../engine/core/removeFrom.ts';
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
import { ClipPlayer, type HowPlayed } from './ClipPlayer.ts';
import { clipRate, gaitRate } from './clipRate.ts';
import type { ClipDef } from './clips.ts';
import { EntitySysMgr } from './EntitySysMgr.ts';
import { recoverAttached } from './recoverAttached.ts';
import { RoleBone } from './RoleBone.ts';
import { RoleLook } from './RoleLook.ts';
import { SenseLines } from './SenseLines.ts';

declare module '../../shell/events/EventName.ts' {
  interface EventPayloads {
    /** The figure's health or state has changed, so its icon must be drawn again. */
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
    /** The player's own figure. */
    MainRoleEntity: BaseRoleEntity;
    // The match's own lists, not copies: figures that join later appear in them too.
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
    // Hiders that a boss deals with: the one it converts itself, one that lies on the floor, the one it tows, one in the
    // conversion circle, and the one it plans to tow.
    AbsortTarget: BaseRoleEntity;
    fallTarget: BaseRoleEntity;
    tracTarget: BaseRoleEntity;
    transTarget: BaseRoleEntity;
    PretracTarget: BaseRoleEntity;
  }
}

/** The smallest factor on a figure's speed. */
const LEAST_SPEED = 0.15;

/** The parts of a figure, by the field that holds them. The owner of a part adds its line beside its class. */
export interface RoleParts {}
export interface BaseRoleEntity extends RoleParts {}

/** A figure of a match: a hider, a hunter, its minion, a puppet or a robot. `buildFigure` gives it its record, tree, parts and model. */
export class BaseRoleEntity {
  // ---- Its record
  roleData!: PlayerData;
  gameInfo!: PlayerGameInfo;
  /** The kind of match that it was built for. */
  inPattern!: PatternType;
  /** Whether it's the player's own figure. */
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
  /** Whether it can be in the way of other figures. False while it's hidden, has escaped or is out of play. */
  checkOb = true;
  /**
   * While true, neither its parts nor its tree are updated: it hasn't entered yet, or is out of play. Cutscenes stop
   * figures by themselves, see `isStoppedByCutscene`.
   */
  isPause = false;
  /** The `_globalIndex` of each figure that stands too close to this one. */
  readonly overlapGroup: number[] = [];
  bornPosData = BornPosData.create();
  /** The number of seconds until a summoned figure disappears. With −1 and 0 it stays. */
  survivalTime = -1;
  /** The number of seconds between two tries of an AI hider at a crystal. 0 until the first one. */
  WaterTime = 0;
  /** The distance moved in one frame at a speed of 1 unit per second. */
  Speedrate = 0.0166;
  /** Whether an AI hider wants to flee. */
  willEscape = false;
  /** Whether `willEscape` may change; see `setEscape`. */
  changeEscape = true;
  besee = false;

  private readonly clips = new ClipPlayer();
  private readonly look = new RoleLook(this);
  private readonly lines = SenseLines.make();

  constructor(readonly id: number) {}

  get animator(): Animator | null {
    return this.clips.animator;
  }

  /** The clip that was last requested. */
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
    if (this.isPause || this.isStoppedByCutscene) return;
    this.sysMgr.update();
    // No second check of `isPause`: if a part has just paused the figure, its tree must still react to that in this
    // frame.
    this.bttree.update();
  }

  /** Whether a cutscene stops the figure. Robots keep moving. */
  private get isStoppedByCutscene(): boolean {
    return this.stateSystem.gameMgr.night.isStill && this.roleData.type !== RoleType.robot;
  }

  setPause(isPause: boolean): void {
    this.isPause = isPause;
  }

  // ---- Walking

  /**
   * The distance to walk in this frame. It's negative, because models face against their node's forward direction.
   * However many slowing buffs add up, some speed is left. Otherwise the figure would run on the spot.
   */
  getSpeed(): number {
    return -this.tableSpeed() * this.Speedrate * Math.max(LEAST_SPEED, this.attrSystem.speedPer);
  }

  private tableSpeed(): number {
    const { cfg, type } = this.roleData;
    if (type === RoleType.Boss || type === RoleType.Monster) return (cfg as MonsterRow).runSpeed;
    if (this.stateSystem.isFall) return (cfg as RoleRow).crawlSpeed;
    return this.stateSystem.isSneak ? cfg.sneakSpeed : cfg.walkSpeed;
  }

  /** The playback speed at which the walking clip matches a step of this length. */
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
    removeFrom(this.overlapGroup, index);
  }

  // ---- Clips

  /** If the clip already plays, only its speed changes. */
  playAni({ name, time }: ClipDef, how?: HowPlayed): void {
    // Each character has its own clip for walking and running.
    this.clips.play(name === 'walk' || name === 'run' ? this.roleData.cfg.act_move : name, how, time);
  }

  /** For clips that are named in tables. */
  playAniByName(name: string, how?: Omit<HowPlayed, 'onEnd'>): void {
    this.clips.play(name, how);
  }

  /** Lets the next `playAni` restart the clip even if it already plays. */
  resetAni(): void {
    this.clips.curAniName = null;
  }

  /** Call it when the figure comes back into sight: continues its clip at the point that it would have reached by now. */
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

  /** Attaches the developers' lines, which show how far the figure sees and hears. */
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

  /** Blocks changes of `willEscape` for a while, so that an AI hider doesn't change its mind all the time. */
  setEscape(ms: number): void {
    if (!this.changeEscape) return;
    this.changeEscape = false;
    timer.once(ms, this, this.allowEscape);
  }

  private allowEscape(): void {
    this.changeEscape = true;
  }

  /** Throws the figure back from a crystal, after three misses in a row. */
  onMachineFailResile(): void {
    this.skillSystem.beThrownBack();
  }

  /** Call it once, when the match is cleared away. Model and effects go back to their pools. */
  destroy(): void {
    timer.clearAll(this);
    this.attrSystem.removeAllBuff(); // first: ending buffs undo their changes to models, screen and sound
    this.bttree.end();
    this.skillSystem.dropPendingHits();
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
