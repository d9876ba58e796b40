import type { Vector3 } from '../../engine/math/Vector3.ts';
import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseHidePointEntity } from '../../world/objects/BaseHidePointEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import type { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import type { GameManager } from '../GameManager.ts';
import { grailFill, isAtGrail, isAtWayOut } from '../shared/grail.ts';

/** Squared distances. */
const PICK_REACH = 4;
const MARKER_SIGHT = 100;
const TREAT_REACH = 1;
const CRYSTAL_HEIGHT = 2;

/** What the grail says when it's empty, partly filled and full, and for how long. */
const GRAIL_TIPS = { empty: [5001, 3000], partly: [5002, 3000], full: [5003, 5000] } as const;

/** Looks each frame for something that the player could do where he stands, and offers it by a button. */
export class InteractionChecks {
  tempMachine: MemoryState<BaseMachineEntity> | null = null;
  tempHidePoint: MemoryState<BaseHidePointEntity> | null = null;
  tempPickProp: BasePropEntity | null = null;
  tempTreatRole: MemoryState<BaseRoleEntity> | null = null;

  /** They run in this order: each reads what those before it have found. */
  private readonly offers = [this.checkPickProp, this.checkHidePoint, this.checkFallDownRole, this.checkMachine];

  constructor(
    private readonly match: GameManager,
    private readonly onEscape: () => void,
  ) {}

  start(): void {
    for (const check of this.offers) timer.frameLoop(1, this, check);
  }

  stop(): void {
    const { gameViewMgr: hud } = this.match;
    for (const check of this.offers) timer.clear(this, check);
    this.forget();
    hud.showInstallBtn(false);
    hud.showHideBtn(false);
    hud.showPickBtn(false);
    hud.showTreatBtn(false);
  }

  watchGate(isOn: boolean): void {
    if (isOn) timer.frameLoop(1, this, this.checkPortal);
    else timer.clear(this, this.checkPortal);
  }

  end(): void {
    timer.clearAll(this);
    this.forget();
  }

  private forget(): void {
    this.tempMachine = this.tempHidePoint = this.tempPickProp = this.tempTreatRole = null;
  }

  private get player(): BaseRoleEntity {
    return this.match.roleEntity!;
  }

  private checkPickProp(): void {
    const { gameViewMgr: hud, props } = this.match;
    const isBusy = this.player.bttree.database.getDataByName('PickProp') !== null;
    if (isBusy) this.tempPickProp = null;
    if (isBusy || this.tempHidePoint || this.player.stateSystem.isHide) return hud.showPickBtn(false);
    const head = this.player.sp_head?.transform.position ?? this.player.sp.transform.position;
    this.tempPickProp = props.find(prop => prop.sp && prop.canPick() && prop.sp.transform.position.distanceToSquared(head) < PICK_REACH) ?? null;
    hud.showPickBtn(this.tempPickProp !== null);
  }

  private checkHidePoint(): void {
    if (!this.match.night.isHunterIn && !GameConst.debug_noBoss) return;
    const { gameViewMgr: hud, mapMgr, hidePointMStates, night } = this.match;
    const { bttree, stateSystem, sp } = this.player;
    const isHidden = bttree.database.getDataByName('TargetHidePoint') !== null || bttree.database.getDataByName('ExTargetHidePoint') !== null;
    if (isHidden) this.tempHidePoint = null;
    if (isHidden || stateSystem.isControlMachine) return hud.showHideBtn(false);
    const eye = mapMgr.camera!.owner.transform.position;
    this.tempHidePoint = null;
    for (const record of hidePointMStates) {
      const { entity: point } = record;
      const isNear = point.checkPos!.distanceToSquared(eye) <= MARKER_SIGHT;
      point.setV(isNear && !record.isSomeControl() && night.hasCrystals);
      if (!this.tempHidePoint && point.checkPos!.distanceToSquared(sp.transform.position) <= point.radiusSqua) this.tempHidePoint = record;
    }
    hud.showHideBtn(this.tempHidePoint !== null);
  }

  private checkFallDownRole(): void {
    const { gameViewMgr: hud, roleMStates, overlapSys } = this.match;
    const { bttree, stateSystem, _globalIndex } = this.player;
    const isBusy = bttree.database.getDataByName('TreatTarget') !== null;
    const canBeHelped = ({ entity }: MemoryState<BaseRoleEntity>) => {
      const { isFall, isDead, isClear } = entity.stateSystem;
      return !entity.isMainRole && isFall && !isDead && !isClear && (overlapSys?.getTargetDis(_globalIndex, entity._globalIndex) ?? Infinity) < TREAT_REACH;
    };
    this.tempTreatRole = isBusy || stateSystem.isHide ? null : (roleMStates.find(canBeHelped) ?? null);
    hud.showTreatBtn(this.tempTreatRole !== null);
  }

  private checkPortal(): void {
    const { gameViewMgr: hud, night } = this.match;
    const place = this.player.sp.transform.position;
    const isThere = night.gate === 'shut' && isAtGrail(this.match, place);
    if (isThere) {
      const [tip, ms] = GRAIL_TIPS[grailFill(this.match)];
      hud.setTipsLimitTime(true, ConfigMgr.instance.getannunCiation(tip), ms);
    }
    if (night.isGrailFull) this.checkGate(isThere, place);
  }

  /** The full grail opens the gate, and that is the way out. */
  protected checkGate(isAtGrail: boolean, place: Vector3): void {
    const { mapMgr, night } = this.match;
    if (isAtGrail) mapMgr.curMap.playNewEndAni();
    else if (night.gate === 'open' && isAtWayOut(this.match, place)) this.onEscape();
  }

  private checkMachine(): void {
    const { gameViewMgr: hud, night, machineMStates } = this.match;
    const { bttree, stateSystem, sp } = this.player;
    const isBusy = bttree.database.getDataByName('TargetMahine') !== null;
    if (isBusy) this.tempMachine = null;
    const isBlocked = this.tempPickProp || this.tempHidePoint || stateSystem.isHide || !night.hasCrystals;
    if (isBusy || isBlocked) return hud.showInstallBtn(false);
    const place = sp.transform.position;
    const canFill = ({ entity }: MemoryState<BaseMachineEntity>) =>
      entity.ismachine && entity.state !== MachineTriggerState.triggered && isWithin(place, entity.checkPos!, entity.radiusSqua, CRYSTAL_HEIGHT);
    this.tempMachine = machineMStates.find(canFill) ?? null;
    hud.showInstallBtn(this.tempMachine !== null);
  }
}

function isWithin(place: Vector3, goal: Vector3, squared: number, height: number): boolean {
  return place.distanceToSquared(goal) <= squared && Math.abs(place.y - goal.y) < height;
}
