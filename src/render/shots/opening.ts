import type { Node3D } from '../../engine/scene/Node3D.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { copyOf } from '../EffectPool.ts';
import type { ShotMap } from './ShotMap.ts';
import { putOnMark, takeOffMark } from './cast.ts';


/**
 * Plays the opening cutscene: the hiders come in, and the door closes behind them. All waits belong to `pattern`, and
 * end with it.
 */
export async function playOpening(map: ShotMap, pattern: object): Promise<void> {
  map.initdooref();
  if (GameConst.skipStart) return;
  const { hiderEntities, night } = map.mapMgr.gameMgr;
  night.shots.add('opening');
  const shot = startShot(map);
  const walkIn = () => hiderEntities.forEach(hider => hider.playAniByName('walk1', { restart: true }));
  hiderEntities.forEach((hider, i) => putOnMark(hider, shot.getChildByName(`role_0${i + 1}`) ?? shot));
  walkIn();
  await timeOnce(100, pattern);
  void UIMgr.playPageAni(true);
  SoundMgr.instance.playSoundByName('hiderAppeared');
  await timeOnce(2000, pattern);
  void UIMgr.playPageAni(false);
  const lens = shot.getChildByName('cam_slot');
  shot.active = true;
  if (lens) lens.active = true;
  map.switchCamera(false);
  walkIn();
  await timeOnce(5000, pattern);
  for (const hider of hiderEntities) {
    takeOffMark(hider, map);
    hider.playAni(RoleAni.stand, { restart: true });
  }
  await timeOnce(map.stage.startShot.standMs, pattern);
  SoundMgr.instance.playSoundByName('noWayOut');
  await timeOnce(2500, pattern);
  void UIMgr.playPageAni(true);
  await timeOnce(1000, pattern);
  for (const hider of hiderEntities) {
    hider.sp.transform.position = hider.bornPosData.pos;
    hider.sp.transform.rotationEuler = hider.bornPosData.rotation;
  }
  night.shots.delete('opening');
  lens?.destroy();
  map.switchCamera(true);
  void UIMgr.playPageAni(false);
}

function startShot(map: ShotMap): Node3D {
  const { position, yaw, name } = map.stage.startShot;
  const shot = copyOf(map.stage.prefabs['start_shot']!);
  shot.name = name;
  shot.active = false;
  map.scene3d.addChild3D(shot);
  shot.transform.position = position;
  shot.transform.rotationEuler = position.clone().set(0, yaw, 0);
  return shot;
}
