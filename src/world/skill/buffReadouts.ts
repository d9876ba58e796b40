import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { RoleRow } from '../../services/config/rows/characters.ts';
import { GameConst } from '../../shell/GameConst.ts';
import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { BuffData } from './BuffData.ts';
import { BuffId } from './BuffId.ts';

type Readout = readonly [kind: number, more?: (buff: BuffData) => (string | number)[]];

/** Kinds of readouts that `showUse` writes once. `showReadout` only hides them. */
const WRITTEN_ONCE = [7, 8, 12];
/** Kinds of readouts with a line for each figure. Their first value is the figure's index. */
const BY_FIGURE = [13, 14];

const speed = ({ targetEntity }: BuffData): (string | number)[] => [targetEntity.roleData.getName(), (-targetEntity.getSpeed() * 60).toFixed(2)];

/** The time for which the buff's holder can hide, in milliseconds. */
function hideLimit({ targetEntity: { roleData, attrSystem } }: BuffData): number {
  const { value } = ConfigMgr.instance.getHidePunishmentCfg()!.hintStartTime_3;
  return (roleData.cfg as RoleRow).breathHoldTime * value * 1000 * attrSystem.breathHoldTime;
}

/** The developers' readouts for hiders' own skills, by buff: the kind of readout, and what it shows beside the time. */
const READOUTS: Readonly<Record<number, Readout>> = {
  [BuffId.Cloaked]: [2],
  [BuffId.Shield]: [3, ({ targetEntity }) => [targetEntity.attrSystem.Shieldvalue]],
  [BuffId.Calm]: [4, buff => [buff.targetEntity.attrSystem.speedPer, hideLimit(buff)]],
  [BuffId.Reasoning]: [5],
  [BuffId.Taunted]: [6, ({ targetEntity }) => [targetEntity.hatredSystem?.target?.roleData.getName() ?? '']],
  [BuffId.FirstAid]: [7],
  [BuffId.HealingAura]: [8],
  [BuffId.CrystalMastery]: [9],
  [BuffId.Toughness]: [10],
  [BuffId.Luck]: [11, ({ targetEntity }) => [targetEntity.attrSystem.beattAckRandom]],
  [BuffId.PrayedFor]: [12],
  [BuffId.Frozen]: [13, speed],
  [BuffId.Spurred]: [14, speed],
};

/** Shows developers the present values of a buff, or hides them. */
export function showReadout(buff: BuffData, isShown: boolean): void {
  if (!GameConst.showbuffDesc) return;
  const [kind, more] = READOUTS[buff.cfg.id] ?? [];
  if (kind === undefined || (isShown && WRITTEN_ONCE.includes(kind))) return;
  const { _index, stateSystem: { gameMgr: { gameViewMgr } } } = buff.targetEntity;
  const figure = BY_FIGURE.includes(kind) ? [_index] : [];
  const values = isShown ? [...figure, buff.durationTime, buff.curTime - buff.enterTime, ...(more?.(buff) ?? [])] : [];
  gameViewMgr.showSkillDebug(isShown, kind, ...values);
}

/** Shows developers the immediate effect of a skill on a figure. */
export function showUse({ _index, roleData, stateSystem }: BaseRoleEntity, kind: 7 | 8 | 12 | 99, what: string | number): void {
  if (!GameConst.showbuffDesc) return;
  const name = roleData.getName();
  const isHealing = kind === 7 || kind === 8;
  stateSystem.gameMgr.gameViewMgr.showSkillDebug(true, kind, _index, ...(isHealing ? [what, name] : [name, what]));
}
