import { removeFrom } from '../../engine/core/removeFrom.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { clock } from '../../engine/time/clock.ts';
import { FRAME_MS } from '../../engine/time/frames.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { TrapTransMgr } from '../../skill/managers/TrapTransMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { CollisionGroup } from '../../world/rays/CollisionGroup.ts';
import { PhysicsMgr } from '../../world/rays/PhysicsMgr.ts';
import { RangeDetectUtil } from '../../world/rays/RangeDetectUtil.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { Slot } from '../../world/tree/Slot.ts';
import { headOf } from '../common/figures.ts';
import { MemorySystem } from './MemorySystem.ts';

/** The boss without eyes, which relies on its hearing. */
const BLIND_BOSS = 2002;
/** The last remaining hider is found after lying unseen for this time, because nobody else can end the match. */
const SEARCH_MS = 5000;

const eyes = new Vector3();
const back = new Vector3();

/**
 * Remembers the fallen hiders that a boss has seen, on the floor or in its circle, with the latest first. The boss
 * chooses its targets from them.
 */
export class SeekerMemorySystem extends MemorySystem {
  readonly FallTargets: BaseRoleEntity[] = [];
  readonly TransTargets: BaseRoleEntity[] = [];
  /** Whether the boss sees each hider now, in the order of the match's list. */
  private readonly visionTargets: boolean[] = [];
  private searchMs = 0;
  private readonly fallTarget = new Slot(this.entity.bttree, BTDataName.fallTarget);
  private readonly transTarget = new Slot(this.entity.bttree, BTDataName.transTarget);
  private readonly tracTarget = new Slot(this.entity.bttree, BTDataName.tracTarget);
  private readonly skill = new Slot(this.entity.bttree, BTDataName.SelSkill);

  override _update(): void {
    if (!this.isAutoSelAborbTarget) return;
    this.checkTargetInVision();
    this.searchLast();
    // Also remembers those in the circle, because the hunter must return to them if it ends too early.
    this.remember(this.FallTargets, isDown);
    this.keep(this.fallTarget, needsCircle, this.FallTargets.filter(needsCircle));
    this.keep(this.tracTarget, isTowed, this.match.playerCampEntities.filter(isTowed));
    this.remember(this.TransTargets, isAbsorbed);
    this.keep(this.transTarget, isAbsorbed, this.TransTargets);
    if (GameConst.showFallandTransTarget) this.show();
  }

  getTransTargets(): readonly BaseRoleEntity[] {
    return this.TransTargets;
  }

  /** Whether a hider in the circle will get out of it before it's converted, or resist for long enough. */
  checkLeaveTrans(hider: BaseRoleEntity | null): boolean {
    const circle = TrapTransMgr.instance;
    const centre = circle.getTransPos();
    if (!centre || !hider?.stateSystem.isDown || !hider.stateSystem.isAbsorb) return false;
    const conversionMs = hider.stateSystem.getPuputTime();
    const way = circle.getTransRadius() - hider.sp.transform.position.distanceTo(centre);
    const crawlMs = (way / -hider.getSpeed()) * FRAME_MS;
    return conversionMs > circle.getTransHasTime() || conversionMs > crawlMs;
  }

  private checkTargetInVision(): void {
    const { cfg } = this.entity.roleData;
    const isBlind = cfg.id === BLIND_BOSS;
    const radius = isBlind ? cfg.enmityTriggerDistance_normal_auditory : cfg.enmityTriggerDistance_normal_vision;
    const halfAngle = isBlind ? 180 : cfg.visionRange_angle / 2;
    const { transform } = this.entity.sp;
    transform.getForward(back);
    eyes.copy(headOf(this.entity));
    this.match.playerCampEntities.forEach((hider, i) => {
      this.visionTargets[i] =
        RangeDetectUtil.sectorRangeDectect(back, transform.position, hider.sp.transform.position, radius, halfAngle) &&
        !PhysicsMgr.instance.rayCastFromTo(eyes, headOf(hider), CollisionGroup.AllWall, CollisionGroup.Obstacle).succeeded;
    });
  }

  private searchLast(): void {
    const hiders = this.match.playerCampEntities;
    const left = hiders.filter(({ stateSystem }) => stateSystem.isInPlay);
    const [last] = left;
    this.searchMs = left.length === 1 && isHelpless(last!) ? this.searchMs + clock.delta : 0;
    if (this.searchMs > SEARCH_MS) this.visionTargets[hiders.indexOf(last!)] = true;
  }

  /**
   * Moves the hiders that the boss sees to the front of the list. The others stay in the list as long as `isSo` returns
   * true.
   */
  private remember(list: BaseRoleEntity[], isSo: (hider: BaseRoleEntity) => boolean): void {
    this.match.playerCampEntities.forEach((hider, i) => {
      const holds = isSo(hider);
      if (holds && !this.visionTargets[i]) return;
      removeFrom(list, hider);
      if (holds) list.unshift(hider);
    });
  }

  /** Keeps a target in its slot as long as `isSo` returns true. The next target is set one frame later. */
  private keep(slot: HiderSlot, isSo: (hider: BaseRoleEntity) => boolean, others: readonly BaseRoleEntity[]): void {
    const next = slot.value ? (isSo(slot.value) ? slot.value : null) : (others[0] ?? null);
    if (next === slot.value) return;
    // The leaves must start again for the new target. After a skill they do so anyway, and the skill must not be
    // interrupted: otherwise the boss walks off, and its circle appears somewhere else.
    if (!this.skill.value) this.entity.bttree.reset();
    slot.value = next;
  }

  /** Shows the memory to developers. */
  private show(): void {
    const { gameViewMgr } = this.match;
    const name = (hider: BaseRoleEntity | null) => hider?.attrSystem.attrCfg.name ?? '';
    const tell = (kind: string, held: HiderSlot, list: readonly BaseRoleEntity[]) =>
      [`当前${kind}目标`, name(held.value), `当前${kind}目标列表`, ...list.map(name), ''].join('\n');
    gameViewMgr.showFallTarget(tell('倒下', this.fallTarget, this.FallTargets));
    gameViewMgr.showTranTarget(tell('转化', this.transTarget, this.TransTargets));
  }
}

type HiderSlot = Slot<'fallTarget'> | Slot<'transTarget'> | Slot<'tracTarget'>;

const isDown = ({ stateSystem }: BaseRoleEntity) => stateSystem.isDown;
const isHelpless = ({ stateSystem }: BaseRoleEntity) => stateSystem.isHelpless;
/** Whether a hider lies outside a circle, or soon will, because its circle ends. Then the boss creates the next circle in time. */
const needsCircle = (hider: BaseRoleEntity) => isHelpless(hider) || (isAbsorbed(hider) && !TrapTransMgr.instance.lasts);
const isTowed = ({ stateSystem }: BaseRoleEntity) => stateSystem.isInPlay && stateSystem.beTraction;
const isAbsorbed = ({ stateSystem }: BaseRoleEntity) => stateSystem.isInPlay && stateSystem.isAbsorb;
