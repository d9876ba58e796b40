import { clock } from '../../engine/time/clock.ts';
import { random } from '../../engine/core/random.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { IntRange, RandomNum } from '../../shell/numbers/chance.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BaseSystem } from '../../world/entity/BaseSystem.ts';
import type { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { RangeDetectUtil } from '../../world/rays/RangeDetectUtil.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import type { Memory } from '../../world/state/Memory.ts';
import { type MemoryState, SelectState } from '../../world/state/MemoryState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { Slot } from '../../world/tree/Slot.ts';
import { nearestTo } from '../common/figures.ts';
import { isFree, PlayersCrystal } from '../crystals/PlayersCrystal.ts';
import { Rescuer } from '../rescue/Rescuer.ts';

type Records<T> = readonly MemoryState<T>[];

/** Within this squared distance a hider sees who is at a hide point. */
const NEAR_HIDE_POINT = 3;
/** Within this squared distance a figure stands right in front of a hide point. */
const AT_HIDE_POINT = 0.6;
/** The distance from which a hider sees the state of a crystal, in metres. */
const CRYSTAL_SIGHT = 5;
const SAME_FLOOR = 1;
/** A hider doesn't return to a hide point for this time after it has left it, or found it taken. */
const AVOIDED_MS = 8000;

const toHunter = new Vector3();

/**
 * What an AI hider remembers. All hiders share some records, but each has its own copies of the others, which can be
 * outdated. It uses them to choose a crystal, a hide point, and the teammate to help.
 */
export class MemorySystem extends BaseSystem implements Memory {
  isAutoSelAborbTarget = true;
  beHatredOriginMonster: BaseRoleEntity | null = null;
  playerEntities: readonly BaseRoleEntity[] = [];
  machineMState: Records<BaseMachineEntity> = [];
  selfMachineMState: Records<BaseMachineEntity> = [];
  hidePointMState: Records<BaseHidePointEntity> = [];
  selfHidePointMState: Records<BaseHidePointEntity> = [];
  roleMState: Records<BaseRoleEntity> = [];
  selfRoleMState: Records<BaseRoleEntity> = [];
  absortRoleMStates: Records<BaseRoleEntity> = [];

  private readonly crystal = new Slot(this.entity.bttree, BTDataName.TargetMahine);
  private readonly isAtCrystal = new Slot(this.entity.bttree, BTDataName.ArriveAtTargetMachine);
  private readonly hidePoint = new Slot(this.entity.bttree, BTDataName.TargetHidePoint);
  private readonly playersCrystal = new PlayersCrystal(this.entity, this);
  private readonly rescuer = new Rescuer(this.entity, this);

  /** Hide points that the hider doesn't choose now, and the times at which it left them or found them taken. */
  private readonly avoidedSince = new Map<BaseHidePointEntity, number>();

  setPlayerEntities(hiders: readonly BaseRoleEntity[]): this {
    this.playerEntities = hiders;
    return this;
  }

  initMachineMState(records: Records<BaseMachineEntity>): this {
    this.machineMState = records;
    this.selfMachineMState = records.map(record => record.clone());
    return this;
  }

  initHidePointMState(records: Records<BaseHidePointEntity>): this {
    this.hidePointMState = records;
    this.selfHidePointMState = records.map(record => record.clone());
    return this;
  }

  initRoleMState(records: Records<BaseRoleEntity>): this {
    this.roleMState = records;
    this.selfRoleMState = records.map(record => record.clone());
    return this;
  }

  initAbsorbRoleMState(records: Records<BaseRoleEntity>): this {
    this.absortRoleMStates = records;
    return this;
  }

  override _update(): void {
    this.playersCrystal.watch();
    this.checkTargetHidePoint();
    this.rescuer.update();
    this.checkVisionMemo();
  }

  // ---- What to do next

  getMachinePoint(): BaseMachineEntity | undefined {
    const all = this.machineMState.map(({ entity }) => entity);
    // The AI in the player's seat, and all hiders that the player hunts, take the nearest free crystal, as a player
    // would.
    const isQuick = this.entity.isMainRole || this.isPrey;
    const nearest = isQuick ? nearestTo(this.entity, all.filter(isFree)) : undefined;
    if (nearest) return nearest;
    const { left } = this.playersCrystal;
    const byMemory = this.goesByMemory();
    const free = all.filter(({ state }, i) => all[i] !== left && (byMemory ? this.selfMachineMState[i]!.machineState : state) === MachineTriggerState.StandBy);
    const isIdle = free.length === 0 || (free.length === 1 && free[0]!.state === MachineTriggerState.triggering);
    return random.pick(isIdle ? all.filter(crystal => crystal !== left) : free);
  }

  isWanted(crystal: BaseMachineEntity, hasMissed: boolean): boolean {
    if (this.isPrey) return false;
    return (hasMissed || this.playersCrystal.isOverdue) && this.playersCrystal.isThis(crystal);
  }

  getHidePoint(): BaseHidePointEntity | undefined {
    // Otherwise it would run to and fro between two taken points.
    if (!this.judgeHidePoint(this.hidePoint.value)) this.leaveHidePoint(this.hidePoint.value);
    const choices = this.selfHidePointMState.filter(({ entity }) => clock.currTimer - (this.avoidedSince.get(entity) ?? -Infinity) >= AVOIDED_MS);
    const chosen = this.awayFromHunter(choices) ?? choices[RandomNum(0, choices.length - 1)];
    if (!chosen) return this.hidePoint.value ?? undefined;
    this.hidePointMState[chosen._index!]!.addLockArr(this.entity._index);
    chosen.addLockArr(this.entity._index);
    chosen.state = SelectState.CanSelect;
    return chosen.entity;
  }

  leaveHidePoint(point: BaseHidePointEntity | null): void {
    if (point) this.avoidedSince.set(point, clock.currTimer);
  }

  judgeMachine({ _index }: BaseMachineEntity): boolean {
    const record = this.selfMachineMState[_index];
    return !record || record.state === SelectState.CanSelect;
  }

  judgeHidePoint(point: BaseHidePointEntity | null): boolean {
    return point !== null && this.selfHidePointMState[point._index]?.state === SelectState.CanSelect;
  }

  protected get match(): MatchState {
    return this.entity.stateSystem.gameMgr;
  }

  /** Whether the player is hunting this hider. */
  private get isPrey(): boolean {
    return this.match.isPattern(PatternType.CatcherIII);
  }

  private goesByMemory(): boolean {
    const chance = ConfigMgr.instance.getExplorePointProbability(this.match.mapId) ?? 0;
    return IntRange(1, 11) <= chance * 10 && !this.entity.attrSystem.hasBuff(BuffId.Reasoning);
  }

  /** The nearest hide point on the side away from the hunter. If there is none, the nearest of all. */
  private awayFromHunter(choices: Records<BaseHidePointEntity>): MemoryState<BaseHidePointEntity> | undefined {
    const hunter = this.beHatredOriginMonster;
    if (!hunter) return undefined;
    const here = this.entity.sp.transform.position;
    Vector3.normalize(toHunter.subVectors(hunter.sp.transform.position, here), toHunter);
    const points = choices.map(({ entity }) => entity);
    const far = points.filter(point => RangeDetectUtil.getVectorAngle(toHunter, here, point.sp!.transform.position) < 90);
    const nearest = nearestTo(this.entity, far.length > 0 ? far : points);
    return choices.find(({ entity }) => entity === nearest);
  }

  // ---- What it notices

  /** Checks near the chosen hide point whether another hider has taken it. */
  private checkTargetHidePoint(): void {
    const point = this.hidePoint.value;
    const shared = point && this.hidePointMState[point._index];
    const own = point && this.selfHidePointMState[point._index];
    if (!shared || !own) return;
    const { _index, stateSystem } = this.entity;
    const isNear = this.distanceToEntry(point, this.entity) < NEAR_HIDE_POINT;
    // While it drinks, a hider can't choose another one. If it forgot that this one is taken, it would step to and fro.
    if (!isNear && stateSystem.isDrink) return;
    if (isNear && shared.isSomeControl()) own.state = shared.isControl(_index) ? SelectState.CanSelect : SelectState.SomeOneControl;
    else if (!isNear || shared.aimedByEntities.length <= 1) own.state = SelectState.CanSelect;
    else if ((this.firstAt(point, shared) ?? _index) !== _index) own.state = SelectState.SomeOneControl;
  }

  /** The `_index` of the hider that stands right in front of the hide point. */
  private firstAt(point: BaseHidePointEntity, { aimedByEntities }: MemoryState): number | undefined {
    let nearest = AT_HIDE_POINT;
    let first: number | undefined;
    for (const index of aimedByEntities) {
      const distance = this.distanceToEntry(point, this.playerEntities[index]!);
      if (distance >= nearest) continue;
      nearest = distance;
      first = index;
    }
    return first;
  }

  /** The squared distance between a hider and the entrance of a hide point. */
  private distanceToEntry({ enterPointCfg }: BaseHidePointEntity, { sp }: BaseRoleEntity): number {
    const [x = 0, y = 0, z = 0] = enterPointCfg!.position;
    const at = sp.transform.position;
    return (at.x - x) ** 2 + (at.y - y) ** 2 + (at.z - z) ** 2;
  }

  private checkVisionMemo(): void {
    this.checkVisionMemoOfMachine();
  }

  /**
   * Checks the chosen crystal once it's in sight. If another hider is using it, or the player wants it, the hider
   * chooses another one.
   */
  private checkVisionMemoOfMachine(): void {
    const { entity, crystal } = this;
    const target = crystal.value;
    if (!target?.sp) return;
    const here = entity.sp.transform.position;
    const there = target.sp.transform.position;
    if (here.distanceTo(there) > CRYSTAL_SIGHT || Math.abs(here.y - there.y) >= SAME_FLOOR) return;
    const isPlayers = !entity.stateSystem.isControlMachine && target.ismachine && this.playersCrystal.isThis(target);
    if (target.state === MachineTriggerState.StandBy && !isPlayers) return;
    const own = this.selfMachineMState[target._index];
    if (own && !isPlayers) own.machineState = target.state;
    if (entity.stateSystem.isControlMachine) return;
    this.isAtCrystal.value = false;
    this.machineMState[target._index]?.leave(entity);
    crystal.value = null;
    // With a reset, a fallen hider would fall again, and the feed would report it again.
    if (entity.stateSystem.isUp) entity.bttree.reset();
  }
}
