import type { Game } from '../Game.ts';
import type { Report } from '../Report.ts';

export function matchRules({ tables }: Game, report: Report): void {
  const global = tables['cfg/global.json'];
  const [below, above] = [global.roomIDList_firstFloor.value.length, global.roomIDList_secondFloor.value.length];
  const crystals = global.createOrganRoomNumList_total.value;
  for (const count of global.createOrganRoomNumList_firstFloor.value) {
    if (count <= below && crystals - count <= above) continue;
    report.fault(
      'cfg/global.json',
      'createOrganRoomNumList_firstFloor',
      'value',
      `${count} crystals below leave ${crystals - count} for ${above} rooms above`,
    );
  }

  // The lookup of the difficulty relies on this order.
  const lengths = (list: string) => (tables['cfg/dynamicDifficulty.json'][list] ?? []).map(row => row.seriesNum);
  const isRising = (numbers: number[]) => numbers.length > 0 && numbers.every((number, i) => i === 0 || number > numbers[i - 1]!);
  if (!isRising(lengths('1'))) report.fault('cfg/dynamicDifficulty.json', '1', 'seriesNum', 'must rise');
  if (!isRising(lengths('2').reverse())) report.fault('cfg/dynamicDifficulty.json', '2', 'seriesNum', 'must fall');

  for (const { id, skinRoleID } of Object.values(tables['cfg/aiManagement.json'])) {
    const roles = new Set(skinRoleID.map(skin => tables['cfg/skinRole.json'][skin]!.roleID));
    if (roles.size < 5) {
      report.fault('cfg/aiManagement.json', id, 'skinRoleID', 'no two hiders share a role, so four and one to spare are needed');
    }
  }
}
