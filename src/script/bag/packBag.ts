import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { GoodsRow } from '../../services/config/rows/goods.ts';
import { UserData } from '../../services/UserData.ts';
import { BackPackListData } from './BackPackListData.ts';

const FEWEST_CELLS = 24;
const FILLED_UP_TO = 6;

/** Whether a tab shows a group of goods. Tabs are multiples of 100 and show the groups from there on; group 0 is never shown. */
const isShown = (group: number, tab: number): boolean => group > 0 && (tab === 0 || Math.floor(group / 100) * 100 === tab);

/** Sorts the player's goods into cells and adds some empty ones. */
export function packBag(tab = 0): BackPackListData[] {
  const { props } = UserData.instance;
  const cells = Object.keys(props)
    .map(Number)
    .sort((a, b) => a - b)
    .flatMap(id => {
      const goods = ConfigMgr.instance.getGoodsCfgById(id);
      return goods && isShown(goods.backpackSort, tab) ? stack(goods, props[id]!) : [];
    })
    .sort((a, b) => a.showId - b.showId);
  cells.forEach((cell, index) => (cell.index = index));
  const count = cells.length < FEWEST_CELLS ? FEWEST_CELLS : Math.ceil(cells.length / FILLED_UP_TO) * FILLED_UP_TO;
  while (cells.length < count) cells.push(BackPackListData.create());
  return cells;
}

function stack(goodsCfg: GoodsRow, count: number): BackPackListData[] {
  const limit = Math.max(1, goodsCfg.upperStackingLimit);
  return Array.from({ length: Math.ceil(count / limit) }, (_, i) =>
    Object.assign(BackPackListData.create(), {
      isEmpty: false,
      propId: goodsCfg.id,
      total: Math.min(limit, count - i * limit),
      goodsCfg,
      classifyId: goodsCfg.backpackSort,
      showId: goodsCfg.orderInBackpack,
      iconUrl: ConfigMgr.instance.getGoodsImageUrlById(goodsCfg.id),
    }),
  );
}
