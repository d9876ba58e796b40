import type { Game } from '../Game.ts';
import type { Report } from '../Report.ts';

export function matchRules({ tables }: Game, report: Report): void {
  const global = tables['cfg/global.json'];
  const firstFloor = global.createOrganRoomNumList_firstFloor.value;
  const total = global.createOrganRoomNumList_total.value;
  for (const count of firstFloor) {
    const above = total - count;
    if (count > global.roomIDList_firstFloor.value.length || above > global.roomIDList_secondFloor.value.length) {
      report.fault('cfg/global.json', 'createOrganRoomNumList_firstFloor', 'value', `${count} below and ${above} above are more than there are rooms`);
    }
  }

  const wins = tables['cfg/dynamicDifficulty.json']['1']?.map(row => row.seriesNum) ?? [];
  const losses = tables['cfg/dynamicDifficulty.json']['2']?.map(row => row.seriesNum) ?? [];
  if (wins.some((length, i) => i > 0 && length <= wins[i - 1]!)) report.fault('cfg/dynamicDifficulty.json', '1', 'seriesNum', 'must rise');
  if (losses.some((length, i) => i > 0 && length >= losses[i - 1]!)) report.fault('cfg/dynamicDifficulty.json', '2', 'seriesNum', 'must fall');

  for (const { id, skinRoleID } of Object.values(tables['cfg/aiManagement.json'])) {
    const roles = new Set(skinRoleID.map(skin => tables['cfg/skinRole.json'][skin]!.roleID));
    if (roles.size < 5) report.fault('cfg/aiManagement.json', id, 'skinRoleID', 'no two hiders of a match share a role, and one must remain');
  }

  const enmity = tables['cfg/enmityTrigger.json'];
  if ((enmity[101]?.enmityMax ?? 0) + (enmity[102]?.enmityMax ?? 0) <= 0) report.fault('cfg/enmityTrigger.json', '101', 'enmityMax', 'sight and hearing together must raise some aggro');
}
