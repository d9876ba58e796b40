import type { BuffData } from './BuffData.ts';
import { BuffId } from './BuffId.ts';

type Readout = readonly [kind: number, more?: (buff: BuffData) => (string | number)[]];

const speed = ({ targetEntity }: BuffData): (string | number)[] => [targetEntity.roleData.getName(), (-targetEntity.getSpeed() * 60).toFixed(2)];

/** What developers see of a hider's own skills while they last, by the buff: the kind of the readout, and what it tells beside the time. */
const READOUTS: Readonly<Record<number, Readout>> = {
  [BuffId.Cloaked]: [2],
  [BuffId.Shield]: [3, ({ targetEntity }) => [targetEntity.attrSystem.Shieldvalue]],
  [BuffId.Calm]: [4, ({ targetEntity }) => [targetEntity.attrSystem.speedPer]],
  [BuffId.Reasoning]: [5],
  [BuffId.Taunted]: [6, ({ targetEntity }) => [targetEntity.hatredSystem?.target?.roleData.getName() ?? '']],
  [BuffId.CrystalMastery]: [9],
  [BuffId.Toughness]: [10],
  [BuffId.Luck]: [11, ({ targetEntity }) => [targetEntity.attrSystem.beattAckRandom]],
  [BuffId.Frozen]: [13, speed],
  [BuffId.Spurred]: [14, speed],
};

export function showReadout(buff: BuffData, isShown: boolean): void {
  const [kind, more] = READOUTS[buff.cfg.id] ?? [];
  if (kind === undefined) return;
  const { gameViewMgr } = buff.targetEntity.stateSystem.gameMgr;
  const values = isShown ? [buff.durationTime, buff.curTime - buff.enterTime, ...(more?.(buff) ?? [])] : [];
  gameViewMgr.showSkillDebug(isShown, kind, ...values);
}
