/** Names of the slots on a tree's blackboard. Misspelt ones are kept, because developers use them in the console. */
export const BTDataName = {
  /** If true, the next `activate` restarts the tree from the top. */
  Reset: 'Reset',
  SelfEntity: 'SelfEntity',

  // ---- Shared lists and managers of the match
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

  // ---- The figure's own parts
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
  /** The skill to use next. */
  SelSkill: 'SelSkill',
  /** The character's own special skill to use next. */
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
 * The type of each slot's value, when it isn't null. Each type adds its own line next to its class:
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
