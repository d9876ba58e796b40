import { ConfigTables } from '../ConfigTables.ts';
import { HIDER_SKIN, HUNTER_SKIN, SKIN_CHIPS } from '../knownGoods.ts';
import { CommercializeIIIPath, GameIIIPath, HeadIconPath, PiecesPath, pictureUrl } from '../resourcePaths.ts';
import type { GoodsRow } from '../rows/goods.ts';
import type { TableStore } from '../TableStore.ts';

type Id = number | string;

/** The picture folders for some kinds of goods. All others use the shop's folder. */
const FOLDERS: Record<number, string> = {
  [HIDER_SKIN]: HeadIconPath,
  [HUNTER_SKIN]: HeadIconPath,
  [SKIN_CHIPS]: PiecesPath,
  304: PiecesPath,
  401: GameIIIPath,
  402: GameIIIPath,
  901: HeadIconPath,
};

/** Everything that players can own. */
export function goodsLookups(tables: TableStore) {
  const goods = (id: Id) => tables.getCfgByKey(ConfigTables.goods, id);
  const prop = (id: Id) => tables.getCfgByKey(ConfigTables.prop, id);

  return {
    getGoodsCfg: () => tables.getMap(ConfigTables.goods),
    getPropCfg: () => tables.getMap(ConfigTables.prop),
    getSkinChipscfg: () => tables.getMap(ConfigTables.skinChips),
    getMallCfg: () => tables.getMap(ConfigTables.mall),

    getGoodsCfgById: goods,
    getPropCfgById: prop,
    getSkinChipsById: (id: Id) => tables.getCfgByKey(ConfigTables.skinChips, id),
    getProbationCfgById: (id: Id) => tables.getCfgByKey(ConfigTables.probation, id),

    getGoodNameById: (id: Id) => goods(id)?.goodsName ?? '',
    getGoodsLogicNameById: (id: Id) => goods(id)?.goodsLogicName ?? '',

    getGoodsImageUrlById(id: Id): string {
      const row = goods(id);
      return row ? pictureUrl(FOLDERS[row.goodType] ?? CommercializeIIIPath, pictureOf(row)) : '';
    },
    getGoodsPeripheryIconUrlById: (id: Id) => pictureUrl(Number(id) === 807 ? PiecesPath : GameIIIPath, goods(id)?.peripheryIcon),
    /** Despite the name, it takes the id of a prop. */
    getGoodsIconInGameById: (propId: Id) => pictureUrl(GameIIIPath, prop(propId)?.propIcon),
  };
}

/** Portraits of a character's later skins have other file names. */
function pictureOf(row: GoodsRow): string | undefined {
  const isSkin = row.goodType === HIDER_SKIN || row.goodType === HUNTER_SKIN;
  return isSkin && row.id % 10 > 1 ? row.peripheryIcon?.replace('e', 'u') : row.peripheryIcon;
}
