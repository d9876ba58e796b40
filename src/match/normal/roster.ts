import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinRoleRow } from '../../services/config/rows/characters.ts';
import { UserData } from '../../services/UserData.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { PlayerData } from '../../world/state/PlayerData.ts';
import { RoleType } from '../../world/state/RoleType.ts';

const FIRST_SKIN = 100102;

/** The skin that the player comes in. One that the tables don't know is replaced for good. */
function playerSkin(): SkinRoleRow {
  const user = UserData.instance;
  const chosen = user.curTryRoleSkin !== -1 ? user.curTryRoleSkin : user.curSkin;
  const known = ConfigMgr.instance.getSkinRoleCfgById(chosen);
  if (known) return known;
  user.curSkin = user.roleSkins[0] ?? FIRST_SKIN;
  const owned = ConfigMgr.instance.getSkinRoleCfgById(user.curSkin);
  if (owned) return owned;
  UIMgr.showTips('未知错误');
  user.curSkin = FIRST_SKIN;
  return ConfigMgr.instance.getSkinRoleCfgById(FIRST_SKIN)!;
}

/** Makes a record tell of a hider in this skin. */
export function fillHider(data: PlayerData, skin: SkinRoleRow): void {
  const config = ConfigMgr.instance;
  const cfg = config.getRoleCfgById(skin.roleID)!;
  Object.assign(data, {
    cfg,
    skinCfg: skin,
    skinId: skin.id,
    iconId: skin.id,
    HP: cfg.healthPoint,
    MaxHP: cfg.healthPoint,
    modelUrl: config.getSkinRoleModelUrl(skin.id),
    GammingIconUrl: config.getSkinRoleGammingIconUrl(skin.id),
    CountIconUrl: config.getCountIconUrl(skin.id),
    verticalDrawingUrl: config.getverticalDrawingInUrl(skin.id),
  });
}

export function makePlayerRecord(): PlayerData {
  const data = PlayerData.create();
  fillHider(data, playerSkin());
  data.type = RoleType.Player;
  data.index = 0;
  data.isMe = true;
  return data;
}
