const LABELS: Record<string, string> = {
  StandByAction: '站立',
  MoveToHidePointAction: '移动去躲藏点',
  MoveToMachineAction: '移动去水晶',
  PatrolAction: '巡逻',
  ExHideAction: '离开躲藏点',
  RoleMoveByRockerAction: '移动',
  CallEntityAction: '召唤',
  ControlMachineAction: '锁定水晶',
};
const SKILL = 'ReleaseSkill';

/** For developers: describes what a figure is doing. `className` is the class name of its running leaf. */
export function showCurAciton(className: string): string {
  const at = className.indexOf(SKILL);
  return LABELS[className] ?? (at < 0 ? className : `技能${className.slice(at + SKILL.length)}`);
}
