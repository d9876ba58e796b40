import type { BuffData } from './BuffData.ts';

type Readout = readonly [kind: number, more?: (buff: BuffData) => (string | number)[]];

const speed = ({ targetEntity }: BuffData): (string | number)[] => [targetEntity.roleData.getName(), (-targetEntity.getSpeed() * 60).toFixed(2)];

/** What developers see of a hider's own skills while they last, by the buff: the kind of the readout, and what it tells beside the time. */
const READOUTS: Readonly<Record<number, Readout>> = {
  700201001: [2],
  700301001: [3, ({ targetEntity }) => [targetEntity.attrSystem.Shieldvalue]],
  700401001: [4, ({ targetEntity }) => [targetEntity.attrSystem.speedPer]],
  700501001: [5],
  700601002: [6, ({ targetEntity }) => [targetEntity.hatredSystem?.target?.roleData.getName() ?? '']],
  700901001: [9],
  701001001: [10],
  701101001: [11, ({ targetEntity }) => [targetEntity.attrSystem.beattAckRandom]],
  701301001: [13, speed],
  701401001: [14, speed],
};

export function showReadout(buff: BuffData, isShown: boolean): void {
  const [kind, more] = READOUTS[buff.cfg.id] ?? [];
  if (kind === undefined) return;
  const { gameViewMgr } = buff.targetEntity.stateSystem.gameMgr;
  const values = isShown ? [buff.durationTime, buff.curTime - buff.enterTime, ...(more?.(buff) ?? [])] : [];
  gameViewMgr.showSkillDebug(isShown, kind, ...values);
}
