import { GameConst } from '../../shell/GameConst.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { MachineTriggerState } from '../../world/objects/MachineTriggerState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import type { BTNode } from '../../world/tree/BTNode.ts';
import { PrioritySelector } from '../../world/tree/PrioritySelector.ts';
import { SequenceNode } from '../../world/tree/SequenceNode.ts';
import type { GameManager } from '../GameManager.ts';

const STATE_WORDS: Readonly<Record<number, string>> = { [MachineTriggerState.StandBy]: '待机', [MachineTriggerState.triggered]: '触发', [MachineTriggerState.triggering]: '被控制中' };
const MOST_CRYSTALS = { hides: 10, hunts: 12 };

const isHunting = (match: GameManager) => match.isPattern(PatternType.CatcherIII);

/** The running leaf of a tree. */
export function getActiveChild(node: BTNode | null): BTNode | null {
  while (node instanceof PrioritySelector || node instanceof SequenceNode) node = node.getactiveChild();
  return node;
}

/** Shows what all figures are doing and, if wanted, what the hider at `checkentityindex` believes about the crystals. */
export function checkEntityAciton(match: GameManager, checkentityindex: number): void {
  const { gameViewMgr: hud, allEntities } = match;
  hud.showAction(['当前行为', ...allEntities.flatMap(figure => lineOf(match, figure) ?? [])].join('\n'));
  const inspected = allEntities[checkentityindex];
  if (!GameConst.showCrtystalAction || !inspected) return;
  const crystal = inspected.bttree.database.getDataByName('TargetMahine');
  hud.view.lab.text = crystal ? `玩家${checkentityindex}的目标是${crystal._index}这个水晶是${crystal.sp!.name}这个水晶是状态是${crystal.state}` : '暂时没有水晶目标';
  if (inspected.memorySystem) showBeliefs(match, inspected);
}

function lineOf(match: GameManager, figure: BaseRoleEntity): string | null {
  const leaf = getActiveChild(figure.bttree._root);
  if (!leaf) return null;
  const action = `${figure.roleData.cfg.name}:${match.showCurAciton(leaf.constructor.name)}`;
  if (isHunting(match)) return `${action}是否移动${figure.stateSystem.isMove}`;
  const seen = figure.isMainRole ? `是否看到${figure.besee}` : '';
  return `${action}是否视野里${figure.willEscape}${seen}`;
}

function showBeliefs(match: GameManager, { memorySystem }: BaseRoleEntity): void {
  for (const [i, record] of match.machineMStates.slice(0, MOST_CRYSTALS[isHunting(match) ? 'hunts' : 'hides']).entries()) {
    const crystal = record.entity;
    const remembered = STATE_WORDS[memorySystem!.selfMachineMState[i]?.machineState ?? -1] ?? ' ';
    const user = record.usedByEntities[i] === undefined ? ' ' : `  控制 ${record.usedByEntities[i]}`;
    const belief = `名字是${crystal.sp!.name}水量是${Math.floor(crystal.waterPro)}记忆中是：${remembered}真正是${STATE_WORDS[crystal.state] ?? ' '}`;
    const work = workOf(crystal);
    const isThoughtFull = memorySystem!.selfMachineMState[i]?.machineState === MachineTriggerState.triggered;
    match.gameViewMgr.showCurMachineState(`${'\n'.repeat(i + 1)}${belief}${work}${user}\n`, i, work ? '#adff00' : isThoughtFull ? '#0065ff' : '#ffffff');
  }
}

function workOf(crystal: BaseMachineEntity): string {
  const worker = crystal.byControlEntity;
  if (!worker || crystal.state !== MachineTriggerState.triggering) return '';
  const { perfectTimesArray, wrongTimesarray } = crystal;
  return `完美次数${perfectTimesArray[worker._globalIndex] ?? 0}失败次数${wrongTimesarray[worker._globalIndex] ?? 0}控制的人是${worker.sp.name}`;
}
