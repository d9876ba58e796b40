import { Buff20302Action } from '../../ai/actions/Buff20302Action.ts';
import { Buff20502FollowAction } from '../../ai/actions/Buff20502FollowAction.ts';
import { CloakStillAction } from '../../ai/actions/CloakStillAction.ts';
import { ControlMachineAction } from '../../ai/actions/ControlMachineAction.ts';
import { DeadAction } from '../../ai/actions/DeadAction.ts';
import { EnterHidePointAction } from '../../ai/actions/EnterHidePointAction.ts';
import { EscapeAction } from '../../ai/actions/EscapeAction.ts';
import { ExHideAction } from '../../ai/actions/ExHideAction.ts';
import { FallCrawlAction } from '../../ai/actions/FallCrawlAction.ts';
import { FallDownAction } from '../../ai/actions/FallDownAction.ts';
import { FleeUseSkillAction } from '../../ai/actions/FleeUseSkillAction.ts';
import { HidingAction } from '../../ai/actions/HidingAction.ts';
import { MoveToEscapeDoorAction } from '../../ai/actions/MoveToEscapeDoorAction.ts';
import { MoveToHidePointAction } from '../../ai/actions/MoveToHidePointAction.ts';
import { MoveToMachineAction } from '../../ai/actions/MoveToMachineAction.ts';
import { MoveToPortalAction } from '../../ai/actions/MoveToPortalAction.ts';
import { MoveToPropAction } from '../../ai/actions/MoveToPropAction.ts';
import { MoveToTreatAction } from '../../ai/actions/MoveToTreatAction.ts';
import { PickExposedGemAction } from '../../ai/actions/PickExposedGemAction.ts';
import { PickPropAction } from '../../ai/actions/PickPropAction.ts';
import { PlayerIdleAction } from '../../ai/actions/PlayerIdleAction.ts';
import { RescueAction } from '../../ai/actions/RescueAction.ts';
import { RescueUseSkillAction } from '../../ai/actions/RescueUseSkillAction.ts';
import { ResetTargetAction } from '../../ai/actions/ResetTargetAction.ts';
import { RoleControlMachineAction } from '../../ai/actions/RoleControlMachineAction.ts';
import { RoleEnterHideAction } from '../../ai/actions/RoleEnterHideAction.ts';
import { RoleExHideAction } from '../../ai/actions/RoleExHideAction.ts';
import { RoleHidingAction } from '../../ai/actions/RoleHidingAction.ts';
import { RoleMoveByRockerAction } from '../../ai/actions/RoleMoveByRockerAction.ts';
import { SelectHidePointAction } from '../../ai/actions/SelectHidePointAction.ts';
import { StandStateA } from '../../ai/actions/StandStateA.ts';
import { UseSelfSkillAction } from '../../ai/actions/UseSelfSkillAction.ts';
import { ArriveHidePointCondition } from '../../ai/conditions/ArriveHidePointCondition.ts';
import { BuffControlledCondition } from '../../ai/conditions/BuffControlledCondition.ts';
import { DataEqualsCondition } from '../../ai/conditions/DataEqualsCondition.ts';
import { DoorOpenCondition } from '../../ai/conditions/DoorOpenCondition.ts';
import { EndAniActiveCondition } from '../../ai/conditions/EndAniActiveCondition.ts';
import { ExHideAllowedCondition } from '../../ai/conditions/ExHideAllowedCondition.ts';
import { FleeMonsterCondition } from '../../ai/conditions/FleeMonsterCondition.ts';
import { FreeSelfSkillCondition } from '../../ai/conditions/FreeSelfSkillCondition.ts';
import { HasBuffCondition } from '../../ai/conditions/HasBuffCondition.ts';
import { HasExTargetHidePointCondition } from '../../ai/conditions/HasExTargetHidePointCondition.ts';
import { HasTargetHidePointCondition } from '../../ai/conditions/HasTargetHidePointCondition.ts';
import { HideFromMonsterCondition } from '../../ai/conditions/HideFromMonsterCondition.ts';
import { HidingSkillBuffCondition } from '../../ai/conditions/HidingSkillBuffCondition.ts';
import { IsDeadCondition } from '../../ai/conditions/IsDeadCondition.ts';
import { MachineNotUsableCondition } from '../../ai/conditions/MachineNotUsableCondition.ts';
import { MachineUsableCondition } from '../../ai/conditions/MachineUsableCondition.ts';
import { NeedHidePointCondition } from '../../ai/conditions/NeedHidePointCondition.ts';
import { NoMachineTargetCondition } from '../../ai/conditions/NoMachineTargetCondition.ts';
import { NullCheck, NullCheckCondition } from '../../ai/conditions/NullCheckCondition.ts';
import { PickPropCondition } from '../../ai/conditions/PickPropCondition.ts';
import { RescueSkillCondition } from '../../ai/conditions/RescueSkillCondition.ts';
import { RockerIdleCondition } from '../../ai/conditions/RockerIdleCondition.ts';
import { RockerInputCondition } from '../../ai/conditions/RockerInputCondition.ts';
import { Role1009SkillCondition } from '../../ai/conditions/Role1009SkillCondition.ts';
import { RoleSelfSkillIsCondition } from '../../ai/conditions/RoleSelfSkillIsCondition.ts';
import { SelfSkillReadyCondition } from '../../ai/conditions/SelfSkillReadyCondition.ts';
import { SelSkillIsCondition } from '../../ai/conditions/SelSkillIsCondition.ts';
import { ShouldFallDownCondition } from '../../ai/conditions/ShouldFallDownCondition.ts';
import { TrueCondition } from '../../ai/conditions/TrueCondition.ts';
import type { SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BTDataName, type SlotName } from '../../world/tree/BTDataName.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { firstOf, inTurn } from '../../world/tree/compose.ts';
import { HUNTERS_HITS, hitBranch, PLAYER_SKILLS, releases } from './skillLeaves.ts';

/** A hunter's stun, and its loss of control. */
const STUN_BUFF = 20302;
const CONTROL_BUFF = 20502;

export const isSet = (slot: SlotName) => new NullCheckCondition(slot, NullCheck.NotNull);

export const ownSkill = (hider: BaseRoleEntity) =>
  firstOf(isSet(BTDataName.roleSelfSkill), ...releases((hider.roleData.skinCfg as SkinRoleRow).SpecialSkill, id => new RoleSelfSkillIsCondition(id)));

const controlled = () => firstOf(new BuffControlledCondition(CONTROL_BUFF), inTurn(null, new ResetTargetAction(), new Buff20502FollowAction()));

/** What the player's hider does, most urgent first. The buttons write into its blackboard, and the joystick comes last. */
export function playerTree(player: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    new DeadAction(new IsDeadCondition()),
    hitBranch(HUNTERS_HITS),
    new FallCrawlAction(new ShouldFallDownCondition()),
    new Buff20302Action(new HasBuffCondition(STUN_BUFF)),
    ownSkill(player),
    firstOf(isSet(BTDataName.SelSkill), ...releases(PLAYER_SKILLS, id => new SelSkillIsCondition(id))),
    new RoleExHideAction(new HasExTargetHidePointCondition()),
    controlled(),
    new RescueAction(isSet(BTDataName.TreatTarget)),
    inTurn(new HasTargetHidePointCondition(), new RoleEnterHideAction(), new RoleHidingAction()),
    new RoleControlMachineAction(isSet(BTDataName.TargetMahine)),
    new PickPropAction(isSet(BTDataName.PickProp)),
    new RoleMoveByRockerAction(new RockerInputCondition()),
    new PlayerIdleAction(new RockerIdleCondition()),
  );
}

/** What an AI hider does, most urgent first. */
export function hiderTree(hider: BaseRoleEntity): BTNode {
  return mind(hider, [], []);
}

/** The same where the player hunts: they also pick up what lies about, and wait where there is nothing to fill. */
export function preyTree(hider: BaseRoleEntity): BTNode {
  const pickUp = [inTurn(new PickPropCondition(), new MoveToPropAction(), new PickExposedGemAction()), new PickPropAction(isSet(BTDataName.PickProp))];
  return mind(hider, pickUp, [new StandStateA(new MachineNotUsableCondition())]);
}

function mind(hider: BaseRoleEntity, beforeRescue: readonly BTNode[], beforeCrystals: readonly BTNode[]): BTNode {
  const canFleeBySkill = new SelfSkillReadyCondition();
  const fleeBySkill = inTurn(canFleeBySkill, new FleeUseSkillAction(canFleeBySkill));
  const canMaster = new Role1009SkillCondition();
  return firstOf(
    null,
    new DeadAction(new IsDeadCondition()),
    hitBranch(HUNTERS_HITS),
    new EscapeAction(new DataEqualsCondition(BTDataName.ArriveAtTrueDoor, true)),
    new Buff20302Action(new HasBuffCondition(STUN_BUFF)),
    ownSkill(hider),
    new FallDownAction(new ShouldFallDownCondition()),
    new CloakStillAction(new HidingSkillBuffCondition()),
    new UseSelfSkillAction(new FreeSelfSkillCondition()),
    new ExHideAction(new ExHideAllowedCondition()),
    controlled(),
    inTurn(new ArriveHidePointCondition(), new EnterHidePointAction(), new HidingAction()),
    firstOf(
      new FleeMonsterCondition(),
      new SelectHidePointAction(new NeedHidePointCondition()),
      fleeBySkill,
      new MoveToHidePointAction(new HideFromMonsterCondition()),
    ),
    firstOf(
      new EndAniActiveCondition(),
      new MoveToEscapeDoorAction(new DoorOpenCondition()),
      new MoveToPortalAction(new DataEqualsCondition(BTDataName.ArriveAtTargetPortal, false)),
      fleeBySkill,
    ),
    ...beforeRescue,
    inTurn(
      isSet(BTDataName.TreatTarget),
      new MoveToTreatAction(),
      firstOf(new TrueCondition(), new RescueUseSkillAction(new RescueSkillCondition()), new RescueAction()),
    ),
    firstOf(
      new TrueCondition(),
      ...beforeCrystals,
      new MoveToMachineAction(new NoMachineTargetCondition()),
      inTurn(canMaster, new UseSelfSkillAction(canMaster)),
      new ControlMachineAction(new MachineUsableCondition()),
    ),
  );
}
