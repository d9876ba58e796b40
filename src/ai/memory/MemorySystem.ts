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
import { PatternType } from '../../world/state/PatternType.ts';
import { type MemoryState, SelectState } from '../../world/state/MemoryState.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { Slot } from '../../world/tree/Slot.ts';
import { distanceBetween, hunterOf } from '../common/figures.ts';

type Records<T> = readonly MemoryState<T>[];

/** Squared: so near one sees who is at a hide point, and who stands right before it. */
const NEAR_HIDE_POINT = 3;
const AT_HIDE_POINT = 0.6;
/** So near one sees what has become of a crystal. */
const CRYSTAL_SIGHT = 5;
const SAME_FLOOR = 1;
/** From so far one sees that somebody else is helping. */
const RESCUE_SIGHT = 40;
/** A hider that is nearly a puppet can't be helped. */
const TOO_LATE = 0.9;
/** Nobody kneels down so near to a hunter. */
const WATCHED = 8;
/** The place that it has just left is no choice for so long. */
const LEFT_MS = 8000;
/** So near to a crystal the player stands at it. */
const AT_CRYSTAL = 3;
/** For so long a crystal is left to the player while he has none. */
const PATIENCE_MS = 45_000;

const toHunter = new Vector3();

/**
 * What an AI hider remembers: beside the records that all share it keeps copies of its own, which may be wrong. From them
 * it chooses the crystal to work on, the place to hide in and the teammate to help.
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
  private readonly fallen = new Slot(this.entity.bttree, BTDataName.TreatTarget);

  /** Where it hid last, and when it came out. */
  private leftPoint: BaseHidePointEntity | null = null;
  private leftAt = -Infinity;
  /** Since when the player has had no crystal. */
  private playerIdleSince: number | null = null;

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
    this.watchPlayer();
    this.checkTargetHidePoint();
    this.checkTargetTreat();
    this.checkVisionMemo();
  }

  // ---- What to do next

  getMachinePoint(): BaseMachineEntity | undefined {
    // An AI in the player's seat goes where a player would.
    const nearest = this.entity.isMainRole ? this.nearestTo(this.entity, isFree) : undefined;
    if (nearest) return nearest;
    const all = this.machineMState.map(({ entity }) => entity);
    const left = this.isPlayerWaitedFor() ? this.nearestTo(this.player!, isFree) : undefined;
    const byMemory = this.goesByMemory();
    const free = all.filter(({ state }, i) => all[i] !== left && (byMemory ? this.selfMachineMState[i]!.machineState : state) === MachineTriggerState.StandBy);
    const isIdle = free.length === 0 || (free.length === 1 && free[0]!.state === MachineTriggerState.triggering);
    return random.pick(isIdle ? all.filter(crystal => crystal !== left) : free);
  }

  // ---- What it leaves to the player

  /** He has no crystal. He stands at this one, or all are taken and it's the nearest to him. */
  isWantedByPlayer(crystal: BaseMachineEntity): boolean {
    const { player } = this;
    if (!player || !crystal.sp) return false;
    if (player.sp.transform.position.distanceTo(crystal.sp.transform.position) < AT_CRYSTAL) return isSearching(player);
    return this.isPlayerWaitedFor() && !this.machineMState.some(({ entity }) => isFree(entity)) && this.nearestTo(player, isOpen) === crystal;
  }

  /** None in the hunter's match, and none for himself. */
  private get player(): BaseRoleEntity | undefined {
    const player = this.playerEntities.find(({ isMainRole }) => isMainRole);
    return player === this.entity ? undefined : player;
  }

  private watchPlayer(): void {
    const { player } = this;
    if (!player || !isSearching(player)) this.playerIdleSince = null;
    else this.playerIdleSince ??= clock.currTimer;
  }

  /** Who never comes isn't waited for. */
  private isPlayerWaitedFor(): boolean {
    return this.playerIdleSince !== null && clock.currTimer - this.playerIdleSince <= PATIENCE_MS;
  }

  private nearestTo({ sp }: BaseRoleEntity, isSo: (crystal: BaseMachineEntity) => boolean): BaseMachineEntity | undefined {
    const { position } = sp.transform;
    let nearest: BaseMachineEntity | undefined;
    let least = Infinity;
    for (const { entity } of this.machineMState) {
      const distance = isSo(entity) ? position.distanceTo(entity.sp!.transform.position) : Infinity;
      if (distance >= least) continue;
      least = distance;
      nearest = entity;
    }
    return nearest;
  }

  getHidePoint(): BaseHidePointEntity | undefined {
    const taken = this.judgeHidePoint(this.hidePoint.value) ? null : this.hidePoint.value;
    const left = clock.currTimer - this.leftAt < LEFT_MS ? this.leftPoint : null;
    const choices = this.selfHidePointMState.filter(({ _index }) => _index !== taken?._index && _index !== left?._index);
    const chosen = this.awayFromHunter(choices) ?? choices[RandomNum(0, choices.length - 1)];
    if (!chosen) return this.hidePoint.value ?? undefined;
    this.hidePointMState[chosen._index!]!.addLockArr(this.entity._index);
    chosen.addLockArr(this.entity._index);
    chosen.state = SelectState.CanSelect;
    return chosen.entity;
  }

  leaveHidePoint(point: BaseHidePointEntity | null): void {
    this.leftPoint = point;
    this.leftAt = clock.currTimer;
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

  private goesByMemory(): boolean {
    const chance = ConfigMgr.instance.getExplorePointProbability(this.match.mapId) ?? 0;
    return IntRange(1, 11) <= chance * 10 && !this.entity.attrSystem.hasBuff(BuffId.Reasoning);
  }

  /** The nearest place on the other side of the hunter, or else the nearest of all. */
  private awayFromHunter(choices: Records<BaseHidePointEntity>): MemoryState<BaseHidePointEntity> | undefined {
    const hunter = this.beHatredOriginMonster;
    if (!hunter) return undefined;
    const here = this.entity.sp.transform.position;
    Vector3.normalize(toHunter.subVectors(hunter.sp.transform.position, here), toHunter);
    const places = choices.map(choice => ({ choice, at: choice.entity.sp!.transform.position }));
    const far = places.filter(({ at }) => RangeDetectUtil.getVectorAngle(toHunter, here, at) < 90);
    let nearest: (typeof places)[number] | undefined;
    for (const place of far.length > 0 ? far : places) if (!nearest || here.distanceTo(place.at) < here.distanceTo(nearest.at)) nearest = place;
    return nearest?.choice;
  }

  // ---- What it notices

  /** Somebody else may get to the hide point first. */
  private checkTargetHidePoint(): void {
    const point = this.hidePoint.value;
    const shared = point && this.hidePointMState[point._index];
    const own = point && this.selfHidePointMState[point._index];
    if (!shared || !own) return;
    const { _index } = this.entity;
    const isNear = this.distanceToEntry(point, this.entity) < NEAR_HIDE_POINT;
    if (isNear && shared.isSomeControl()) own.state = shared.isControl(_index) ? SelectState.CanSelect : SelectState.SomeOneControl;
    else if (!isNear || shared.aimedByEntities.length <= 1) own.state = SelectState.CanSelect;
    else if ((this.firstAt(point, shared) ?? _index) !== _index) own.state = SelectState.SomeOneControl;
  }

  /** The `_index` of whoever stands right before it. */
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

  /** Squared. */
  private distanceToEntry({ enterPointCfg }: BaseHidePointEntity, { sp }: BaseRoleEntity): number {
    const [x = 0, y = 0, z = 0] = enterPointCfg!.position;
    const at = sp.transform.position;
    return (at.x - x) ** 2 + (at.y - y) ** 2 + (at.z - z) ** 2;
  }

  /** Who isn't hunted comes for the fallen. */
  private checkTargetTreat(): void {
    const { entity, fallen } = this;
    const { stateSystem, attrSystem } = entity;
    if (!stateSystem.isUp || stateSystem.isAbsorb || hunterOf(entity, this.match.monsterCampEntities)) return;
    if (fallen.value) {
      if (!needsHelp(fallen.value) || this.isHelped(fallen.value)) this.leave(fallen.value);
      return;
    }
    if (!attrSystem.canRescue) return;
    const at = this.roleMState.findIndex(
      record => record.entity !== entity && !record.isSomeControl() && !record.entity.stateSystem.isBeTreat && needsHelp(record.entity) && !this.isLeftToOthers(record) && !this.isWatched(record.entity),
    );
    if (at < 0) return;
    this.roleMState[at]!.addLockArr(entity._index);
    this.selfRoleMState[at]!.addLockArr(entity._index);
    entity.bttree.reset();
    fallen.value = this.roleMState[at]!.entity;
  }

  /** Somebody who is nearer comes already: the others go on with their work. */
  private isLeftToOthers({ entity: fallen, aimedByEntities }: MemoryState<BaseRoleEntity>): boolean {
    return aimedByEntities.some(index => {
      const other = this.playerEntities[index];
      const isComing = other?.stateSystem.isUp && other.bttree.database.getDataByName(BTDataName.TreatTarget) === fallen;
      return isComing && distanceBetween(other, fallen) < distanceBetween(this.entity, fallen);
    });
  }

  /** In the hunter's match they come all the same: there it would only keep him waiting. */
  private isWatched(teammate: BaseRoleEntity): boolean {
    if (!this.match.isPattern(PatternType.Normal)) return false;
    return this.match.monsterCampEntities.some(hunter => !hunter.isPause && hunter.sp.active && distanceBetween(hunter, teammate) < WATCHED);
  }

  private isHelped(teammate: BaseRoleEntity): boolean {
    const record = this.roleMState[teammate._index];
    if (!record?.isTakenFrom(this.entity)) return false;
    return this.entity.sp.transform.position.distanceTo(teammate.sp.transform.position) <= RESCUE_SIGHT;
  }

  private leave(teammate: BaseRoleEntity): void {
    this.roleMState[teammate._index]?.leave(this.entity);
    this.fallen.value = null;
    this.entity.bttree.reset();
  }

  private checkVisionMemo(): void {
    this.checkVisionMemoOfMachine();
  }

  /** A look at the crystal that it's after: if somebody else has been faster, it goes elsewhere. */
  private checkVisionMemoOfMachine(): void {
    const { entity, crystal } = this;
    const target = crystal.value;
    if (!target?.sp) return;
    const here = entity.sp.transform.position;
    const there = target.sp.transform.position;
    if (here.distanceTo(there) > CRYSTAL_SIGHT || Math.abs(here.y - there.y) >= SAME_FLOOR) return;
    const isPlayers = !entity.stateSystem.isControlMachine && target.ismachine && this.isWantedByPlayer(target);
    if (target.state === MachineTriggerState.StandBy && !isPlayers) return;
    const own = this.selfMachineMState[target._index];
    if (own && !isPlayers) own.machineState = target.state;
    if (entity.stateSystem.isControlMachine) return;
    this.isAtCrystal.value = false;
    this.machineMState[target._index]?.leave(entity);
    crystal.value = null;
    entity.bttree.reset();
  }
}

const isOpen = ({ ismachine, isbroken, state, sp }: BaseMachineEntity) => ismachine && !isbroken && sp !== null && state !== MachineTriggerState.triggered;
const isFree = (crystal: BaseMachineEntity) => isOpen(crystal) && crystal.state === MachineTriggerState.StandBy;

/** On his feet, and with nothing else to do. */
function isSearching(player: BaseRoleEntity): boolean {
  const { isUp, isAbsorb, isHide, isControlMachine } = player.stateSystem;
  return isUp && !isAbsorb && !isHide && !isControlMachine;
}

function needsHelp(hider: BaseRoleEntity): boolean {
  const { isDown, toPuppetProgress } = hider.stateSystem;
  return isDown && hider.attrSystem.healthPoint <= 0 && toPuppetProgress <= TOO_LATE;
}
