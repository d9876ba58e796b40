import { timer } from '../../engine/time/timer.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { showParts, type HudPart } from '../../world/state/showParts.ts';
import { copyOf } from '../EffectPool.ts';
import type { ShotMap } from './ShotMap.ts';

const SHOT_MS = 1600;
const TIP_MS = 3000;

const TAKEN_AWAY: readonly HudPart[] = [
  'showBossHeadIcon', 'showHeadContainer', 'showJewelBox', 'showAttkBtn', 'showCallBtn', 'showBtnBox', 'showRocker', 'showPerceivePar', 'showPropBoxWithAni', 'showBuffBoxWithAni', 'showGuaBtn', 'showSneakBtn', 'showStrugleView',
  'showMsgBox', 'showInstallBtn',
];
const GIVEN_BACK: readonly HudPart[] = ['showBossHeadIcon', 'showHeadContainer', 'showJewelBox', 'showBtnBox', 'showRocker', 'showPerceivePar', 'showBuffBoxWithAni', 'showMsgBox'];

/** Somebody has touched the full grail: the gate's seal breaks, once a match. */
export function playGateOpening(map: ShotMap): void {
  if (map.doorOpenAniPlay) {
    map.doorOpen = true;
    return;
  }
  map.doorOpenAniPlay = true;
  const { gameMgr, cameraScript } = map.mapMgr;
  const { startShot, endShot, prefabs } = map.stage;
  const shot = copyOf(prefabs['end_shot']!);
  shot.name = endShot.name;
  map.scene3d.addChild3D(shot);
  shot.transform.position = endShot.position;
  shot.transform.rotationEuler = endShot.position.clone().set(0, endShot.yaw, 0);
  shot.active = true;
  SoundMgr.instance.playSoundByName('nowJsutGo');
  cameraScript.removeControl();
  showParts(gameMgr.gameViewMgr, false, TAKEN_AWAY);
  for (const monster of gameMgr.monsterCampEntities) monster.setPause(true);
  for (const hider of gameMgr.hiderEntities) {
    hider.setPause(true);
    if (!hider.stateSystem.isFall) void hider.playAni(RoleAni.stand, true);
  }
  map.scene3d.root.getChildByName(startShot.name)?.destroy();
  timer.once(SHOT_MS, map, () => {
    shot.destroy();
    openGate(map);
  });
}

function openGate(map: ShotMap): void {
  const { gameMgr, cameraScript } = map.mapMgr;
  const { gameViewMgr: hud, hiderEntities, monsterCampEntities } = gameMgr;
  const light = map.scene3d.root.getChildByName('dooref');
  if (light) light.active = true;
  map.switchCamera(true);
  for (const monster of monsterCampEntities) if (monster.sp.active) monster.setPause(false);
  const player = hiderEntities[0];
  if (player?.isMainRole && player.stateSystem.isHide && !player.stateSystem.isDead) EventMgr.instance.event(EventName.TIME_OFF_BYHIDE);
  for (const hider of hiderEntities) {
    if (hider.stateSystem.isDead || hider.stateSystem.isClear) continue;
    hider.sp.active = true;
    hider.resetAni();
    hider.setPause(false);
  }
  cameraScript.addControl();
  showParts(hud, true, GIVEN_BACK);
  if (gameMgr.isPattern(PatternType.Normal)) {
    showParts(hud, true, ['showSneakBtn', 'showPropBoxWithAni']);
    hud.setTipsLimitTime(true, '大门封印解除了,请前往大门！', TIP_MS);
  } else {
    showParts(hud, true, ['showAttkBtn', 'showCallBtn']);
    hud.setTipsLimitTime(true, '大门封印被解除，阻止他们！', TIP_MS);
  }
  map.doorOpen = true;
}
