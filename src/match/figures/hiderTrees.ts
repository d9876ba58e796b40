import { DataEqualsCondition } from '../../ai/common/DataEqualsCondition.ts';
import { StandStateA } from '../../ai/common/StandStateA.ts';
import { TrueCondition } from '../../ai/common/TrueCondition.ts';
import { ControlMachineAction } from '../../ai/crystals/ControlMachineAction.ts';
import { MachineNotUsableCondition } from '../../ai/crystals/MachineNotUsableCondition.ts';
import { MachineUsableCondition } from '../../ai/crystals/MachineUsableCondition.ts';
import { MoveToMachineAction } from '../../ai/crystals/MoveToMachineAction.ts';
import { NoMachineTargetCondition } from '../../ai/crystals/NoMachineTargetCondition.ts';
import { Role1009SkillCondition } from '../../ai/crystals/Role1009SkillCondition.ts';
import { RoleControlMachineAction } from '../../ai/crystals/RoleControlMachineAction.ts';
import { DoorOpenCondition } from '../../ai/escape/DoorOpenCondition.ts';
import { EndAniActiveCondition } from '../../ai/escape/EndAniActiveCondition.ts';
import { EscapeAction } from '../../ai/escape/EscapeAction.ts';
import { FleeMonsterCondition } from '../../ai/escape/FleeMonsterCondition.ts';
import { FleePlayerCondition } from '../../ai/escape/FleePlayerCondition.ts';
import { FleeUseSkillAction } from '../../ai/escape/FleeUseSkillAction.ts';
import { MoveToEscapeDoorAction } from '../../ai/escape/MoveToEscapeDoorAction.ts';
import { MoveToPortalAction } from '../../ai/escape/MoveToPortalAction.ts';
import { SelfSkillReadyCondition } from '../../ai/escape/SelfSkillReadyCondition.ts';
import { BeAbsorbedAction } from '../../ai/fallen/BeAbsorbedAction.ts';
import { DeadAction } from '../../ai/fallen/DeadAction.ts';
import { FallCrawlAction } from '../../ai/fallen/FallCrawlAction.ts';
import { FallDownAction } from '../../ai/fallen/FallDownAction.ts';
import { HasAbsorbOrderCondition } from '../../ai/fallen/HasAbsorbOrderCondition.ts';
import { IsDeadCondition } from '../../ai/fallen/IsDeadCondition.ts';
import { ShouldFallDownCondition } from '../../ai/fallen/ShouldFallDownCondition.ts';
import { MoveToPropAction } from '../../ai/finds/MoveToPropAction.ts';
import { PickExposedGemAction } from '../../ai/finds/PickExposedGemAction.ts';
import { PickPropAction } from '../../ai/finds/PickPropAction.ts';
import { PickPropCondition } from '../../ai/finds/PickPropCondition.ts';
import { ArriveHidePointCondition } from '../../ai/hiding/ArriveHidePointCondition.ts';
import { CloakStillAction } from '../../ai/hiding/CloakStillAction.ts';
import { EnterHidePointAction } from '../../ai/hiding/EnterHidePointAction.ts';
import { ExHideAction } from '../../ai/hiding/ExHideAction.ts';
import { ExHideAllowedCondition } from '../../ai/hiding/ExHideAllowedCondition.ts';
import { HasExTargetHidePointCondition } from '../../ai/hiding/HasExTargetHidePointCondition.ts';
import { HasTargetHidePointCondition } from '../../ai/hiding/HasTargetHidePointCondition.ts';
import { HideFromMonsterCondition } from '../../ai/hiding/HideFromMonsterCondition.ts';
import { HidingAction } from '../../ai/hiding/HidingAction.ts';
import { HidingSkillBuffCondition } from '../../ai/hiding/HidingSkillBuffCondition.ts';
import { MoveToHidePointAction } from '../../ai/hiding/MoveToHidePointAction.ts';
import { NeedHidePointCondition } from '../../ai/hiding/NeedHidePointCondition.ts';
import { RoleEnterHideAction } from '../../ai/hiding/RoleEnterHideAction.ts';
import { RoleExHideAction } from '../../ai/hiding/RoleExHideAction.ts';
import { RoleHidingAction } from '../../ai/hiding/RoleHidingAction.ts';
import { SelectHidePointAction } from '../../ai/hiding/SelectHidePointAction.ts';
import { PlayerIdleAction } from '../../ai/player/PlayerIdleAction.ts';
import { RockerIdleCondition } from '../../ai/player/RockerIdleCondition.ts';
import { RockerInputCondition } from '../../ai/player/RockerInputCondition.ts';
import { RoleMoveByRockerAction } from '../../ai/player/RoleMoveByRockerAction.ts';
import { MoveToTreatAction } from '../../ai/rescue/MoveToTreatAction.ts';
import { RescueAction } from '../../ai/rescue/RescueAction.ts';
import { RescueSkillCondition } from '../../ai/rescue/RescueSkillCondition.ts';
import { RescueUseSkillAction } from '../../ai/rescue/RescueUseSkillAction.ts';
import { FreeSelfSkillCondition } from '../../ai/skills/FreeSelfSkillCondition.ts';
import { RoleSelfSkillIsCondition } from '../../ai/skills/RoleSelfSkillIsCondition.ts';
import { UseSelfSkillAction } from '../../ai/skills/UseSelfSkillAction.ts';
import { Buff20302Action } from '../../ai/spells/Buff20302Action.ts';
import { Buff20502FollowAction } from '../../ai/spells/Buff20502FollowAction.ts';
import { BuffControlledCondition } from '../../ai/spells/BuffControlledCondition.ts';
import { HasBuffCondition } from '../../ai/spells/HasBuffCondition.ts';
import { ResetTargetAction } from '../../ai/spells/ResetTargetAction.ts';
import type { SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { firstOf, inTurn } from '../../world/tree/compose.ts';
import { hitBranch, isSet, playerSkills, releases, useSkill } from './skillLeaves.ts';

export const ownSkill = (hider: BaseRoleEntity) =>
  firstOf(isSet(BTDataName.roleSelfSkill), ...releases((hider.roleData.skinCfg as SkinRoleRow).SpecialSkill, id => new RoleSelfSkillIsCondition(id)));

const dead = () => new DeadAction(new IsDeadCondition());
const stunned = () => new Buff20302Action(new HasBuffCondition());
const controlled = () => firstOf(new BuffControlledCondition(BuffId.PuppetString), inTurn(null, new ResetTargetAction(), new Buff20502FollowAction()));

/**
 * Creates the behaviour tree for the player's hider, with the most urgent branches first. The buttons write to its
 * blackboard, and the joystick comes last.
 */
export function playerTree(player: BaseRoleEntity): BTNode {
  return firstOf(
    null,
    dead(),
    hitBranch(),
    new FallCrawlAction(new ShouldFallDownCondition()),
    stunned(),
    ownSkill(player),
    useSkill(playerSkills(player)),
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

const out = () => new EscapeAction(new DataEqualsCondition(BTDataName.ArriveAtTrueDoor, true));
const down = () => new FallDownAction(new ShouldFallDownCondition());
const skilful = () => [new CloakStillAction(new HidingSkillBuffCondition()), new UseSelfSkillAction(new FreeSelfSkillCondition())];

/** Creates the behaviour tree for an AI hider, with the most urgent branches first. */
export function hiderTree(hider: BaseRoleEntity): BTNode {
  return firstOf(null, dead(), hitBranch(), out(), stunned(), ownSkill(hider), down(), ...skilful(), ...daily(new FleeMonsterCondition(), [], []));
}

/**
 * Creates the behaviour tree for an AI hider when the player hunts. Blows and stuns don't interrupt its own skill. It
 * also picks up props, and waits if there is nothing to fill.
 */
export function preyTree(hider: BaseRoleEntity): BTNode {
  const pickUp = [inTurn(new PickPropCondition(), new MoveToPropAction(), new PickExposedGemAction()), new PickPropAction(isSet(BTDataName.PickProp))];
  const wait = [new StandStateA(new MachineNotUsableCondition())];
  const held = new BeAbsorbedAction(new HasAbsorbOrderCondition());
  return firstOf(null, dead(), ownSkill(hider), hitBranch(), out(), down(), ...skilful(), held, stunned(), ...daily(new FleePlayerCondition(), pickUp, wait));
}

/** The branches of a hider that is on its feet and not stunned. */
function daily(flees: FleeMonsterCondition, beforeRescue: readonly BTNode[], beforeCrystals: readonly BTNode[]): BTNode[] {
  const canFleeBySkill = new SelfSkillReadyCondition();
  const fleeBySkill = inTurn(canFleeBySkill, new FleeUseSkillAction(canFleeBySkill));
  const canMaster = new Role1009SkillCondition();
  return [
    new ExHideAction(new ExHideAllowedCondition()),
    controlled(),
    inTurn(new ArriveHidePointCondition(), new EnterHidePointAction(), new HidingAction()),
    firstOf(
      flees,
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
      new StandStateA(), // another hider is still working on it
    ),
  ];
}
