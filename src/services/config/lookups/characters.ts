import { ConfigTables } from '../ConfigTables.ts';
import { HeadIconPath, pictureUrl, prefabUrl, SkinIconPath } from '../resourcePaths.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../rows/characters.ts';
import type { TableStore } from '../TableStore.ts';

type Id = number | string;

/** Roles, monsters and their skins. */
export function characterLookups(tables: TableStore) {
  const hiderSkin = (id: Id) => tables.find(ConfigTables.skinRole, id);
  const hunterSkin = (id: Id) => tables.find(ConfigTables.skinMonster, id);
  const skin = (id: Id): SkinRoleRow | SkinMonsterRow | undefined => hiderSkin(id) ?? tables.getCfgByKey(ConfigTables.skinMonster, id);
  const role = (id: Id) => tables.getCfgByKey(ConfigTables.role, id);
  const monster = (id: Id) => tables.getCfgByKey(ConfigTables.monster, id);

  const hiderSkinRow = (id: Id) => tables.getCfgByKey(ConfigTables.skinRole, id);
  const hunterSkinRow = (id: Id) => tables.getCfgByKey(ConfigTables.skinMonster, id);
  const modelOfMonster = (id: Id): string => {
    const skinId = monster(id)?.skinID?.[0];
    return skinId === undefined ? '' : prefabUrl(hunterSkinRow(skinId)?.model);
  };

  return {
    getRoleCfg: () => tables.getMap(ConfigTables.role),
    getMonsterCfg: () => tables.getMap(ConfigTables.monster),
    getSkinRoleCfg: () => tables.getMap(ConfigTables.skinRole),
    getSkinMonsterCfg: () => tables.getMap(ConfigTables.skinMonster),

    getRoleCfgById: role,
    getMonsterCfgById: monster,
    getSkinRoleCfgById: hiderSkinRow,
    getSkinMonsterCfgById: hunterSkinRow,
    /** A hider's skin, or a hunter's if there is no such hider. */
    getSkinCfgById: skin,
    getSkinRoleCfgArr: () => tables.list(ConfigTables.skinRole),
    getSkinMonsterCfgArr: () => tables.list(ConfigTables.skinMonster),

    getSkinModelUrl: (skinId: Id) => prefabUrl(skin(skinId)?.model),
    getSkinRoleModelUrl: (skinId: Id) => prefabUrl(skin(skinId)?.model),
    getSkinMonsterModelUrl: (skinId: Id) => prefabUrl(hunterSkinRow(skinId)?.model),
    getRobotModelUrl(roleId: Id): string {
      const skinId = role(roleId)?.skinID?.[0];
      return skinId === undefined ? '' : prefabUrl(hiderSkinRow(skinId)?.model);
    },
    getMonsterSummonModelUrl: modelOfMonster,
    /** The minion of the hunter who wears this skin. */
    getMonsterSummonModelUrlByMonsterId(hunterSkinId: Id): string {
      const minion = hunterSkinRow(hunterSkinId)?.monsterSummon;
      return minion === undefined ? '' : modelOfMonster(minion);
    },

    getSkinRoleGammingIconUrl: (skinId: Id) => pictureUrl(HeadIconPath, hiderSkinRow(skinId)?.headIconGameing),
    getSkinMonsterGammingIconUrl: (skinId: Id) => pictureUrl(HeadIconPath, hunterSkinRow(skinId)?.headIconGameing),
    getSkinMonsterMatchingCheckIconUrl: (skinId: Id) => pictureUrl(HeadIconPath, hunterSkinRow(skinId)?.matchingCheckIcon),
    getPlayerRoleHeadIconById: (roleId: Id) => pictureUrl(HeadIconPath, role(roleId)?.choiceIcon),
    // If both tables have the id, these three return the hunter's picture, while models are the hider's.
    getIconInUrl: (skinId: Id) => pictureUrl(HeadIconPath, (hunterSkin(skinId) ?? hiderSkinRow(skinId))?.countIcon),
    getverticalDrawingInUrl: (skinId: Id) => pictureUrl(SkinIconPath, (hunterSkin(skinId) ?? hiderSkinRow(skinId))?.verticalDrawing),
    getCountIconUrl: (skinId: Id) => pictureUrl(SkinIconPath, hunterSkin(skinId)?.countIcon ?? hiderSkinRow(skinId)?.verticalDrawing),
  };
}
