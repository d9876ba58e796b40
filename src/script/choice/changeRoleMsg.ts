import { fillHider } from '../../match/normal/roster.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { shuffle } from '../../shell/numbers/chance.ts';
import type { MatchState } from '../../world/state/MatchState.ts';

/** If another hider has the character that the player has now chosen, gives that hider a free one. */
export function changeRoleMsg({ playerDatas }: MatchState): void {
  const config = ConfigMgr.instance;
  const own = playerDatas[0]?.cfg.id;
  const twin = playerDatas.find((data, i) => i > 0 && data.cfg.id === own);
  if (!twin) return;
  const used = new Set(playerDatas.filter(data => data !== twin).flatMap(data => data.cfg.skinID));
  const free = config.getAiManagementCfgById(1)!.skinRoleID.filter(id => !used.has(id));
  const skin = config.getSkinRoleCfgById(shuffle(free)[0]!);
  if (!skin) return;
  fillHider(twin, skin);
  const { normalTexture, zombieTexture } = skin;
  Object.assign(twin, { normalTexture, zombieTexture });
}
