import { clock } from '../../engine/time/clock.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import type { StarSignRow } from '../../services/config/rows/rewards.ts';
import { ServerData } from '../../services/server/ServerData.ts';
import { GameConst } from '../../shell/GameConst.ts';

/** Returns today's star sign, whose chips can be won. Until the server has sent the time, it's that of 1 January. */
export function changeConstellationsChip(): StarSignRow {
  const date = new Date(GameConst.zhanbuLocalTIme ? clock.now() : ServerData.instance.serveTimestamp);
  const [month, day] = [date.getMonth() + 1, date.getDate()];
  const signs = ConfigMgr.instance.list(ConfigTables.divinationRoleDebris);
  return signs.find(({ starStartDate: [firstMonth, firstDay = 0], starEndDate: [lastMonth, lastDay = 0] }) => (month === firstMonth && day >= firstDay) || (month === lastMonth && day <= lastDay))!;
}
