import type { Vector3 } from '../../engine/math/Vector3.ts';
import { ContinueSoundSystem } from '../../render/sounds/ContinueSoundSystem.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import type { MonsterRow, RoleRow, SkinRoleRow } from '../../services/config/rows/characters.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { MonsterAni } from '../../world/entity/clips.ts';
import { snapToGround } from '../../world/rays/ground.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PlayerData } from '../../world/state/PlayerData.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import { chooseRoute } from './patrolRoute.ts';
import { createSeeker } from './seekers.ts';
import { puppetTree, servantTree } from './seekerTrees.ts';

const RISE_MS = 13_000;
/** At this distance from a crystal's centre, the crystal no longer hides a figure. In metres. */
const CRYSTAL_REACH = 1.3;
const STEP_EVERY_MS = 4000;
/**
 * The delay before the puppet's steps can be heard. It's short for a player who hunts, because it's their own servant.
 */
const STEPS_AFTER_MS = { hidden: 10_000, hunting: 1000 };

/** Turns a converted hider into a puppet: a servant of the hunters, with the hider's model and a tree of its own. */
export function createPuppet(match: MatchState, hider: BaseRoleEntity): BaseRoleEntity {
  const data = puppetRecord(match, hider);
  match.monsterDatas.push(data);
  const { route } = chooseRoute(ConfigMgr.instance.getScenePatrolPointSmallKey(match.mapId), false);
  const puppet = createSeeker(match, {
    data,
    pattern: hider.inPattern,
    position: besideCrystals(match, hider.sp.transform.position.clone()),
    tree: hider.inPattern === PatternType.CatcherIII ? servantTree : puppetTree,
    slots: { PatrolPathCfg: route },
  });
  puppet.hatredSystem!.setTagets(GameConst.noplayer ? match.roleAIEntities : match.playerCampEntities);
  if (hider.isMainRole) match.playersPuppet = puppet;
  hangEffect(match, puppet);
  makeSteps(match, puppet);
  SoundMgr.instance.playSoundByName('zombieComing');
  const onEnd = () => {
    puppet.playAni(MonsterAni.stand);
    puppet.setPause(false);
  };
  puppet.playAni({ name: (data.cfg as MonsterRow).act_rise, time: RISE_MS }, { restart: true, onEnd });
  return puppet;
}

/** Moves a position out of a crystal, where the puppet would be invisible. */
function besideCrystals({ machines }: MatchState, place: Vector3): Vector3 {
  for (const { ismachine, sp } of machines) {
    const crystal = sp?.transform.position;
    if (!ismachine || !crystal || crystal.distanceTo(place) >= CRYSTAL_REACH) continue;
    const aside = place.clone().sub(crystal).setY(0).setLength(CRYSTAL_REACH).add(crystal);
    if (snapToGround(aside)) return aside;
  }
  return place;
}

function puppetRecord(match: MatchState, hider: BaseRoleEntity): PlayerData {
  const config = ConfigMgr.instance;
  const { roleData } = hider;
  const { puppetID } = roleData.cfg as RoleRow;
  const cfg = config.getMonsterCfgById(puppetID)!;
  // A copy of the row, because all puppets share it.
  const skinCfg = { ...config.getSkinMonsterCfgById(cfg.skinID[0]!)!, model: (roleData.skinCfg as SkinRoleRow).model };
  return Object.assign(PlayerData.create(), {
    index: match.monsterDatas.length,
    cfg,
    skinCfg,
    skinId: skinCfg.id,
    iconId: puppetID,
    type: RoleType.Puppet,
    modelUrl: config.getSkinRoleModelUrl(roleData.skinId),
    normalTexture: roleData.normalTexture,
    zombieTexture: roleData.zombieTexture,
  });
}

function hangEffect(match: MatchState, puppet: BaseRoleEntity): void {
  const slot = Utils3D.getChildByName(puppet.sp, 'Slot_puppet_ef');
  const effect = match.mapMgr.showEffect('ef_3d_puppet_ef', Utils3D.ZeroV3);
  if (slot) slot.addChild(effect);
  effect.transform.localPosition = Utils3D.ZeroV3;
}

/** Adds the sound of slow steps, which can be heard from far away. */
function makeSteps(match: MatchState, puppet: BaseRoleEntity): void {
  const { nearNoWallSteps } = puppet.roleData.skinCfg as { nearNoWallSteps?: string[] };
  const steps = new ContinueSoundSystem(puppet);
  if (match.mapMgr.camera) steps.setTagets(match.mapMgr.camera.owner);
  steps.addSound('footstepSound', nearNoWallSteps ?? [], STEP_EVERY_MS, true, STEPS_AFTER_MS[puppet.inPattern === PatternType.CatcherIII ? 'hunting' : 'hidden']);
}
