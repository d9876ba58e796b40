import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import type { ModeRow } from '../../services/config/rows/match.ts';
import { UserData } from '../../services/UserData.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { RandomNum, shuffle } from '../../shell/numbers/chance.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PlayerData } from '../../world/state/PlayerData.ts';
import { RoleType } from '../../world/state/RoleType.ts';

const FIRST_SKIN = 100102;
/** The skill whose first effect names the robot. */
const ROBOT_CALL = 700101;

/** Empties the list of figures, and reads their numbers from the mode. */
export function clearRoster(match: MatchState, mode: ModeRow): void {
  match.resetRoleMsg();
  match.aiNum = mode.aiRoleNum;
  match.bossNum = mode.aiBossNum;
  match.monsterNum = mode.aiCrittersNum;
}

/** The skin of the player's hider. If the tables don't have it, the profile gets another one. */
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

/** Fills a record for a hider with this skin. */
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

/** Fills a record for a boss with this skin. */
export function fillBoss(data: PlayerData, skin: SkinMonsterRow): void {
  const config = ConfigMgr.instance;
  Object.assign(data, {
    cfg: config.getMonsterCfgById(skin.monsterID)!,
    skinCfg: skin,
    skinId: skin.id,
    iconId: skin.id,
    type: RoleType.Boss,
    modelUrl: config.getSkinMonsterModelUrl(skin.id),
    GammingIconUrl: config.getSkinMonsterGammingIconUrl(skin.id),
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

/** Adds AI hiders of different roles, none with the player's skin. `wanted` are skins that developers want to see. */
export function addAIHiders(match: MatchState, count: number, names: string[], wanted: readonly number[] = []): void {
  const config = ConfigMgr.instance;
  const taken = match.playerDatas.find(data => data.isMe)?.skinId;
  const drawn = shuffle(config.getAiManagementCfgById(1)!.skinRoleID.filter(id => id !== taken));
  let skins = wanted.length >= count ? [...wanted] : [...wanted.filter(id => drawn.includes(id)).reverse(), ...drawn.filter(id => !wanted.includes(id))];
  for (let i = 0; i < count && skins.length > 0; i++) {
    const skin = config.getSkinRoleCfgById(skins[0]!)!;
    const role = config.getRoleCfgById(skin.roleID)!;
    skins = skins.filter(id => id !== skin.id && !role.skinID.includes(id));
    const data = PlayerData.create();
    fillHider(data, skin);
    const { normalTexture, zombieTexture } = skin;
    Object.assign(data, { type: RoleType.Player, index: match.playerDatas.length, fakeName: names.shift() ?? null, normalTexture, zombieTexture });
    match.playerDatas.push(data);
  }
}

function addBosses(match: MatchState, count: number, names: string[]): void {
  const config = ConfigMgr.instance;
  const skins = GameConst.SelectBoss && GameConst.SelectBossId !== -1 ? [GameConst.SelectBossId] : config.getAiManagementCfgById(1)!.skinBossID;
  for (let index = 0; index < count; index++) {
    const data = PlayerData.create();
    fillBoss(data, config.getSkinMonsterCfgById(skins[RandomNum(0, skins.length - 1)]!)!);
    Object.assign(data, { index, fakeName: names.shift() ?? null });
    match.bossDatas.push(data);
  }
}

/** Adds the minion that a boss with this skin can call. */
export function addMinion(match: MatchState, bossSkin: SkinMonsterRow): void {
  const config = ConfigMgr.instance;
  const id = bossSkin.monsterSummon;
  const cfg = config.getMonsterCfgById(id)!;
  const skinCfg = config.getSkinMonsterCfgById(cfg.skinID[0]!)!;
  const index = match.monsterDatas.length;
  match.monsterDatas.push(Object.assign(PlayerData.create(), { index, cfg, skinCfg, iconId: id, skinId: id, type: RoleType.Monster, modelUrl: config.getMonsterSummonModelUrl(id) }));
}

/** Adds the robot that a hider can call. */
export function addRobot(match: MatchState): void {
  const config = ConfigMgr.instance;
  const call = config.getSkillById(ROBOT_CALL)!;
  const id = Number(config.getEffectCfgById(call.effectID[0]!)!.effectValue1);
  const cfg = config.getRoleCfgById(id)!;
  const skinCfg = config.getSkinRoleCfgById(cfg.skinID[0]!)!;
  const { healthPoint: HP } = cfg;
  match.callRoBotDatas.push(
    Object.assign(PlayerData.create(), { index: match.playerDatas.length, cfg, skinCfg, iconId: id, skinId: id, type: RoleType.robot, modelUrl: config.getRobotModelUrl(id), HP, MaxHP: HP }),
  );
}

/** Chooses the figures of a match at random: the player, three more hiders, a boss with its minion, and a robot. */
export function chooseRoster(match: MatchState, mode: ModeRow): void {
  clearRoster(match, mode);
  const names = ConfigMgr.instance.getRandomNicknameArr(match.aiNum + match.bossNum + 1);
  if (GameConst.DebugLog) console.log(names);
  match.roleData = makePlayerRecord();
  match.playerDatas.push(match.roleData);
  addAIHiders(match, match.aiNum, names);
  addBosses(match, match.bossNum, names);
  addMinion(match, match.bossDatas[0]!.skinCfg as SkinMonsterRow);
  addRobot(match);
}
