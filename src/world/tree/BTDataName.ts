/** The names of what a tree's blackboard holds. Most are their own names. Whoever looks into a match from the console knows them, so misspelt ones stay. */
export const BTDataName = {
  /** True: the tree starts from the top when it's activated again. */
  Reset: 'Reset',
  SelfEntity: 'SelfEntity',

  // ---- The match's own lists and managers
  AllEntities: 'AllEntities',
  MainRoleEntity: 'MainRoleEntity',
  BossEntities: 'BossEntities',
  MonsterEntities: 'MonsterEntities',
  MonsterCampEntities: 'MonsterCampEntities',
  PlayerCampEntities: 'PlayerCampEntities',
  AIRoleEntities: 'AIRoleEntities',
  CallRobotCampEntities: 'CallRobotCampEntities',
  PropEntities: 'PropEntities',
  Machines: 'Machines',
  HidePoints: 'HidePoints',
  MachineMemoryState: 'MachineMemoryState',
  HidePointMemoryState: 'HidePointMemoryState',
  RoleMemoryState: 'RoleMemoryState',
  RoleAbsorbState: 'RoleAbsorbState',
  GameManager: 'GameManager',
  MapMgr: 'MapMgr',
  GameViewMgr: 'GameViewMgr',
  MainCamera: 'MainCamera',
  /** The player's input record. */
  KeyBoradInput: 'KeyBoradInput',

  // ---- The entity's components
  HatredSystem: 'HatredSystem',
  AttrSystem: 'AttrSystem',
  PropSystem: 'PropSystem',
  SkillSystem: 'SkillSystem',
  StateSystem: 'StateSystem',

  // ---- Where a hider goes and what it works on
  TargetMahine: 'TargetMahine',
  ArriveAtTargetMachine: 'ArriveAtTargetMachine',
  TargetHidePoint: 'TargetHidePoint',
  ArriveAtTargetHidePoint: 'ArriveAtTargetHidePoint',
  /** The hide point that a hider sits in and is about to leave. */
  ExTargetHidePoint: 'ExTargetHidePoint',
  ArriveAtTargetPortal: 'ArriveAtTargetPortal',
  ArriveAtTrueDoor: 'ArriveAtTrueDoor',
  /** The fallen teammate to rescue. */
  TreatTarget: 'TreatTarget',
  PickProp: 'PickProp',
  IsPickAni: 'IsPickAni',
  DangerousStateVisible: 'DangerousStateVisible',

  // ---- Skills
  /** The skill to use now. */
  SelSkill: 'SelSkill',
  /** The role's own special skill to use now. */
  roleSelfSkill: 'roleSelfSkill',
  /** The skill that a chase is meant to end with. */
  PreReleaseSkill: 'PreReleaseSkill',
  transSkill: 'transSkill',
  tractionSkill: 'tractionSkill',
  substituteTarget: 'substituteTarget',

  // ---- Hunters and robots
  PatrolPathCfg: 'PatrolPathCfg',
  MonsterStandBy: 'MonsterStandBy',
  lockAttkTarget: 'lockTarget',
  CallEntity: 'CallEntity',
  canCall: 'canCall',
  callRoBot: 'callRoBot',
  RobotFollowBoss: 'RobotFollowBoss',
  BeControlByTarget: 'BeControlByTarget',
  AbsorbOrder: 'AbsorbOrder',
  AbsortTarget: 'AbsortTarget',
  fallTarget: 'fallTarget',
  tracTarget: 'tracTarget',
  transTarget: 'transTarget',
  PretracTarget: 'PretracTarget',
} as const;

/**
 * What each slot of a blackboard holds, while it isn't null. Whoever owns the type of a value adds its line beside it:
 *
 *     declare module '…/world/tree/BTDataName.ts' { interface Blackboard { TargetHidePoint: BaseHidePointEntity } }
 */
export interface Blackboard {
  Reset: boolean;
  ArriveAtTargetMachine: boolean;
  ArriveAtTargetHidePoint: boolean;
  ArriveAtTargetPortal: boolean;
  ArriveAtTrueDoor: boolean;
  IsPickAni: boolean;
  DangerousStateVisible: boolean;
  MonsterStandBy: boolean;
  canCall: boolean;
  callRoBot: boolean;
}

export type SlotName = keyof Blackboard;
