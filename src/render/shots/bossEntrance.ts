import type { Node3D } from '../../engine/scene/Node3D.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { MonsterAni } from '../../world/entity/clips.ts';
import { addToFeed } from '../../world/state/feed.ts';
import type { ShotMap } from './ShotMap.ts';
import { putOnMark } from './cast.ts';

const BLACK_MS = 330;
const RISE_MS = 6000;
const COVER_MS = 500;
/** Hiders can't use their own skills for this time after the entrance. */
const SKILLS_AFTER_MS = 5000;
/** The wait that replaces the entrance under `debug_instBossShow`. */
const INSTANT_MS = 3000;

/**
 * Plays the boss's entrance and lets the boss into the match, also when that's the player. All waits belong to `pattern`,
 * and end with it.
 */
export async function playBossEntrance(map: ShotMap, pattern: object, isHunter: boolean): Promise<void> {
  const { gameMgr } = map.mapMgr;
  const { gameViewMgr: hud, playerCampEntities, night } = gameMgr;
  const boss = isHunter || !GameConst.debug_noBoss ? gameMgr.bossMonsterEntities[0] : undefined;
  const entrance = map.bossBornEffect;
  if (boss && entrance && !GameConst.debug_instBossShow && !GameConst.debug_noBoss) {
    night.shots.add('entrance');
    await riseFrom(entrance, boss, map, pattern, isHunter);
  }
  if (boss && GameConst.debug_instBossShow) await timeOnce(INSTANT_MS, pattern);
  if (boss) letIn(map, boss);
  // The camera stands behind the player's boss.
  if (isHunter) map.mapMgr.cameraScript.setCameraRotaion(true, 180 - map.stage.bossYaw);
  for (const hider of playerCampEntities) show(hider);
  night.isHunterIn = night.hasCrystals = true;
  night.shots.delete('entrance');
  addToFeed(gameMgr, { desc: isHunter ? '狩猎开始' : '水晶已经出现。', headType: 1 });
  if (GameConst.gua) hud.showGuaBtn(true);
  if (!isHunter) hud.initTipIconinHide(playerCampEntities);
  void UIMgr.playPageAni(false);
}

async function riseFrom(entrance: Node3D, boss: BaseRoleEntity, map: ShotMap, pattern: object, isHunter: boolean): Promise<void> {
  const { gameViewMgr: hud, playerCampEntities, monsterCampEntities } = map.mapMgr.gameMgr;
  playerCampEntities[0]?.bttree.reset();
  for (const { sp } of [...playerCampEntities, ...monsterCampEntities]) sp.active = false;
  entrance.transform.position = boss.bornPosData.pos;
  entrance.transform.rotationEuler = Utils3D.ZeroV3.clone().setY(map.stage.bossYaw);
  putOnMark(boss, map.boss_point ?? entrance);
  hud.playBlackMask();
  await timeOnce(BLACK_MS, pattern);
  SoundMgr.instance.playSoundByName('hunterAppeared');
  boss.sp.active = entrance.active = true;
  map.changeToCamera(map.bossBornCamera);
  await timeOnce(RISE_MS, pattern);
  boss.playAni(MonsterAni.taunt);
  SoundMgr.instance.playSoundByName((boss.roleData.skinCfg as SkinMonsterRow).appearanceSound);
  if (!isHunter) SoundMgr.instance.playBGM(map.stage.music.hider);
  await timeOnce(MonsterAni.taunt.time, pattern);
  if (isHunter) map.prePlayEffect();
  void UIMgr.playPageAni(true);
  await timeOnce(COVER_MS, pattern);
  if (isHunter) SoundMgr.instance.playBGM(map.stage.music.hunter);
  entrance.active = false;
}

function letIn(map: ShotMap, boss: BaseRoleEntity): void {
  const { transform } = boss.sp;
  map.scene3d.addChild3D(boss.sp);
  transform.position = boss.bornPosData.pos;
  transform.rotationEuler = Utils3D.ZeroV3.clone().setY(map.stage.bossYaw);
  boss.sp.active = boss.checkOb = true;
  boss.resetAni();
  boss.setPause(false);
  const { monsterSummonSkin, monsterSummon } = boss.roleData.skinCfg as SkinMonsterRow;
  map.mapMgr.gameMgr.gameViewMgr.setAddMonstIcon(monsterSummonSkin, ConfigMgr.instance.getMonsterCfgById(monsterSummon)?.survivalTime ?? 0);
}

/** Shows a hider, except a player who sits in a hide point. */
function show(hider: BaseRoleEntity): void {
  const isHidden = hider.isMainRole && hider.stateSystem.isHide && hider.bttree.database.getDataByName('TargetHidePoint') !== null;
  if (!isHidden) hider.sp.active = true;
  hider.resetAni();
  hider.skillSystem.setcanuseSkillBystart(SKILLS_AFTER_MS);
}
