import { timer } from '../../engine/time/timer.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { RadToDeg } from '../../shell/numbers/values.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { copyOf } from '../EffectPool.ts';
import type { ShotMap } from './ShotMap.ts';

const SHOT_MS = 1600;
const TIP_MS = 3000;

/** Opens the gate after a hider has touched the full grail. Happens once per match. */
export function playGateOpening(map: ShotMap): void {
  const { gameMgr } = map.mapMgr;
  const { night } = gameMgr;
  if (night.gate !== 'shut') {
    night.gate = 'open';
    return;
  }
  night.gate = 'opening';
  night.shots.add('gate');
  const { startShot, endShot, prefabs } = map.stage;
  const shot = copyOf(prefabs['end_shot']!);
  shot.name = endShot.name;
  map.scene3d.addChild3D(shot);
  shot.transform.position = endShot.position;
  shot.transform.rotationEuler = endShot.position.clone().set(0, endShot.yaw, 0);
  shot.active = true;
  map.showOpenGate(true);
  SoundMgr.instance.playSoundByName('nowJsutGo');
  for (const hider of gameMgr.hiderEntities) if (!hider.stateSystem.isFall) hider.playAni(RoleAni.stand);
  map.scene3d.root.getChildByName(startShot.name)?.destroy();
  timer.once(SHOT_MS, night, () => {
    shot.destroy();
    openGate(map);
  });
}

function openGate(map: ShotMap): void {
  const { gameMgr } = map.mapMgr;
  const { gameViewMgr: hud, night } = gameMgr;
  night.gate = 'open';
  night.shots.delete('gate');
  const light = map.scene3d.root.getChildByName('dooref');
  if (light) light.active = true;
  const isForHiders = gameMgr.isPattern(PatternType.Normal);
  hud.setTipsLimitTime(true, isForHiders ? '大门封印解除了,请前往大门！' : '大门封印被解除，阻止他们！', TIP_MS);
  // During the cutscene of the grail all figures are still hidden. They're shown at its end.
  if (night.shots.size > 0) return;
  // The view of a hunter isn't turned, because it may be chasing a hider.
  if (isForHiders) lookToGate(map);
  showHiders(gameMgr);
}

function showHiders({ hiderEntities }: MatchState): void {
  const player = hiderEntities[0];
  if (player?.isMainRole && player.stateSystem.isHide && !player.stateSystem.isDead) EventMgr.instance.event(EventName.TIME_OFF_BYHIDE);
  for (const hider of hiderEntities) {
    if (hider.stateSystem.isDead || hider.stateSystem.isClear) continue;
    hider.sp.active = true;
    hider.resetAni();
  }
}

/** Turns the player's view towards the gate, except inside a hide point. */
function lookToGate({ mapMgr, stage }: ShotMap): void {
  const { followed } = mapMgr.gameMgr;
  if (!followed || followed.stateSystem.isHide) return;
  const way = stage.wayOut.clone().sub(followed.sp.transform.position);
  mapMgr.cameraScript.setCameraRotaion(true, 180 - RadToDeg(Math.atan2(way.x, way.z)));
}
