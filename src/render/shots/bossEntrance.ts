import { timeOnce } from '../../engine/time/waits.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { SkinMonsterRow } from '../../services/config/rows/characters.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { MonsterAni } from '../../world/entity/clips.ts';
import { tell } from '../../world/state/feed.ts';
import { showParts, type HudPart } from '../../world/state/showParts.ts';
import type { ShotMap } from './ShotMap.ts';
import { mayMove, putOnMark } from './cast.ts';
import type { ShotPattern } from './ShotPattern.ts';

const TAKEN_AWAY: readonly HudPart[] = ['showGuaBtn', 'showPerceivePar', 'showRoleIndicationView'];
const FOR_HIDERS: readonly HudPart[] = ['showBossHeadIconWithAni', 'showRoleIndicationView'];
const FOR_HUNTERS: readonly HudPart[] = ['showBossHeadIconWithAni', 'showPerceivePar', 'showJewelBox'];

const BLACK_MS = 330;
const RISE_MS = 6000;
/** Hiders don't use their own skills at once. */
const SKILLS_AFTER_MS = 5000;

/** The hunter comes, and everybody sees it. With the player as the hunter it's he who comes. */
export async function playBossEntrance(map: ShotMap, pattern: ShotPattern, isHunter: boolean): Promise<void> {
  const { gameMgr } = map.mapMgr;
  const { gameViewMgr: hud, playerCampEntities, monsterCampEntities, night } = gameMgr;
  const boss = gameMgr.bossMonsterEntities[0];
  const entrance = map.bossBornEffect;
  if (boss && entrance && !GameConst.debug_instBossShow && !GameConst.debug_noBoss) {
    night.shots.add('entrance');
    playerCampEntities[0]?.bttree.reset();
    showParts(hud, false, TAKEN_AWAY);
    pattern.removeCameraControl();
    map.mapMgr.setCameraMask(false);
    for (const entity of [...playerCampEntities, ...monsterCampEntities]) {
      entity.setPause(true);
      entity.sp.active = false;
    }
    entrance.transform.position = boss.bornPosData.pos;
    entrance.transform.rotationEuler = Utils3D.ZeroV3.clone().setY(map.stage.bossYaw);
    putOnMark(boss, map.boss_point ?? entrance);
    hud.playBlackMask();
    await timeOnce(BLACK_MS, pattern);
    SoundMgr.instance.playSoundByName('hunterAppeared');
    boss.sp.active = entrance.active = true;
    map.changeToCamera(map.bossBornCamera);
    await timeOnce(RISE_MS, pattern);
    void boss.playAni(MonsterAni.taunt, true);
    SoundMgr.instance.playSoundByName((boss.roleData.skinCfg as SkinMonsterRow).appearanceSound);
    if (!isHunter) SoundMgr.instance.playBGM(map.stage.music.hider);
    await timeOnce(MonsterAni.taunt.time, pattern);
    await UIMgr.playPageAni(true);
    if (isHunter) SoundMgr.instance.playBGM(map.stage.music.hunter);
    entrance.active = false;
    map.mapMgr.cameraScript.clearFixedAni();
    map.mapMgr.toMainCamera();
  }
  if (boss) letIn(map, boss);
  // Over the hunter's shoulder one sees what he sees.
  if (isHunter) map.mapMgr.cameraScript.setCameraRotaion(true, 180 - map.stage.bossYaw);
  for (const hider of playerCampEntities) release(map, hider, pattern);
  night.isHunterIn = night.hasCrystals = true;
  night.shots.delete('entrance');
  announce(map, isHunter ? '狩猎开始' : '水晶已经出现。');
  showParts(hud, true, isHunter ? FOR_HUNTERS : FOR_HIDERS);
  if (GameConst.gua) hud.showGuaBtn(true);
  if (!isHunter) hud.initTipIconinHide(playerCampEntities);
  if (isHunter) pattern.addCameraControl();
  void UIMgr.playPageAni(false);
}

function letIn(map: ShotMap, boss: BaseRoleEntity): void {
  const { transform } = boss.sp;
  map.scene3d.addChild3D(boss.sp);
  transform.position = boss.bornPosData.pos;
  transform.rotationEuler = Utils3D.ZeroV3.clone().setY(map.stage.bossYaw);
  boss.sp.active = boss.checkOb = true;
  boss.resetAni();
  if (!GameConst.debug_noBoss) boss.setPause(false);
  const { monsterSummonSkin, monsterSummon } = boss.roleData.skinCfg as SkinMonsterRow;
  map.mapMgr.gameMgr.gameViewMgr.setAddMonstIcon(monsterSummonSkin, ConfigMgr.instance.getMonsterCfgById(monsterSummon)?.survivalTime ?? 0);
}

function release({ mapMgr }: ShotMap, hider: BaseRoleEntity, pattern: ShotPattern): void {
  const point = hider.isMainRole && hider.stateSystem.isHide ? hider.bttree.database.getDataByName('TargetHidePoint') : null;
  if (point) mapMgr.lookOutOf(point.camera);
  else hider.sp.active = true;
  if (hider.isMainRole && !point) pattern.addCameraControl();
  hider.resetAni();
  hider.skillSystem.setcanuseSkillBystart(SKILLS_AFTER_MS);
  if (mayMove(hider)) hider.setPause(false);
}

function announce({ mapMgr }: ShotMap, desc: string): void {
  tell(mapMgr.gameMgr, { desc, headType: 1 });
}

