import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import type { ModeRow } from '../../services/config/rows/match.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PlayerData } from '../../world/state/PlayerData.ts';
import { addAIHiders, addMinion, addRobot, clearRoster, fillBoss } from '../normal/roster.ts';

const FIRST_SKIN = 200102;

/** The skin of the player's hunter. If the tables don't have it, or it can't be played yet, the profile gets another one. */
function hunterSkin(): SkinMonsterRow {
  const config = ConfigMgr.instance;
  const user = UserData.instance;
  const chosen = user.curTryMonsterSkin !== -1 ? user.curTryMonsterSkin : user.curMonsterSkin;
  const skin = config.getSkinMonsterCfgById(chosen);
  if (skin && config.getMonsterCfgById(skin.monsterID)) return skin;
  if (skin) UIMgr.showTips('未知错误');
  user.curMonsterSkin = FIRST_SKIN;
  return config.getSkinMonsterCfgById(FIRST_SKIN)!;
}

/** Chooses the figures of a match at random: the player as the hunter, four hiders, a minion and a robot. */
export function chooseHuntRoster(match: MatchState, mode: ModeRow): void {
  clearRoster(match, mode);
  const names = ConfigMgr.instance.getRandomNicknameArr(match.aiNum + match.bossNum + 1);
  const boss = PlayerData.create();
  fillBoss(boss, hunterSkin());
  const { healthPoint: HP } = boss.cfg;
  Object.assign(boss, { index: 0, isMe: true, HP, MaxHP: HP, fakeName: UserData.instance.getPlayerName() });
  match.roleData = boss;
  match.bossDatas.push(boss);
  addAIHiders(match, match.aiNum, names, GameConst.SelectBoss ? GameConst.SelectRole : []);
  addMinion(match, boss.skinCfg as SkinMonsterRow);
  addRobot(match);
}
