import { Buff20302Action } from '../ai/spells/Buff20302Action.ts';
import { Buff20502FollowAction } from '../ai/spells/Buff20502FollowAction.ts';
import { RoleMoveByRockerAction } from '../ai/player/RoleMoveByRockerAction.ts';
import { BuffControlledCondition } from '../ai/spells/BuffControlledCondition.ts';
import { HasBuffCondition } from '../ai/spells/HasBuffCondition.ts';
import { RockerInputCondition } from '../ai/player/RockerInputCondition.ts';
import { RoleSelfSkillIsCondition } from '../ai/skills/RoleSelfSkillIsCondition.ts';
import { SelSkillIsCondition } from '../ai/skills/SelSkillIsCondition.ts';
import { loader } from '../engine/assets/Loader.ts';
import { Quaternion } from '../engine/math/Quaternion.ts';
import type { Vector3 } from '../engine/math/Vector3.ts';
import { hitBranch, releases } from '../match/figures/skillLeaves.ts';
import { GameManager } from '../match/GameManager.ts';
import { fillBoss, fillHider } from '../match/normal/roster.ts';
import { mapFiles } from '../match/matchFiles.ts';
import { openHud } from '../script/enterHome.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { MapId } from '../services/config/MapId.ts';
import { prefabUrl } from '../services/config/resourcePaths.ts';
import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { startSkillManagers } from '../skill/skillManagers.ts';
import { skills } from '../skill/skills.ts';
import type { BaseRoleEntity } from '../world/entity/BaseRoleEntity.ts';
import { buildFigure } from '../world/entity/buildFigure.ts';
import { RoleAni } from '../world/entity/clips.ts';
import { EntityMgr } from '../world/entity/EntityMgr.ts';
import { GameSystemMgr } from '../world/entity/GameSystemMgr.ts';
import { OverlapSystem } from '../world/entity/OverlapSystem.ts';
import { StateSystem } from '../world/entity/StateSystem.ts';
import { NavMeshMgr } from '../world/nav/NavMeshMgr.ts';
import { BasePropEntity } from '../world/objects/BasePropEntity.ts';
import { PropSystem } from '../world/objects/PropSystem.ts';
import { PhysicsMgr } from '../world/rays/PhysicsMgr.ts';
import { AttrSystem } from '../world/skill/AttrSystem.ts';
import { BuffId } from '../world/skill/BuffId.ts';
import { buildSkill } from '../world/skill/buildSkills.ts';
import { SkillSystem } from '../world/skill/SkillSystem.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { PlayerData } from '../world/state/PlayerData.ts';
import { RoleType } from '../world/state/RoleType.ts';
import { BaseRoleAction } from '../world/tree/BaseRoleAction.ts';
import type { BTNode } from '../world/tree/BTNode.ts';
import { BTStatus } from '../world/tree/BTStatus.ts';
import { firstOf } from '../world/tree/compose.ts';
import { title } from './title.ts';

const BOSSES = 2000;
const ROBOT = 5001;
const PUPPETS = 4000;

/** Plays the animation for the figure's state, standing or lying. */
class Pose extends BaseRoleAction {
  override execute(): BTStatus {
    const { isFall, isAbsorb } = this.entity.stateSystem;
    this.entity.playAni(isAbsorb ? RoleAni.absorb : isFall ? RoleAni.fall : RoleAni.stand);
    return BTStatus.Running;
  }
}

/**
 * The castle without a match, for looking at skills: the figures do nothing except using skills and reacting to them.
 */
export class SkillStage {
  readonly match = GameManager.instance;

  async open(): Promise<void> {
    const { match } = this;
    await title(true);
    UIMgr.closeUIWithoutAny(UIConfig.GameView);
    openHud();
    UIMgr.findUI(UIConfig.GameView)!.active = true;
    match.mapId = MapId.Castle;
    match.changePattern(PatternType.Normal);
    await loader.load(mapFiles(match));
    match.gameViewMgr.hideAll();
    match.mapMgr.initCommonRes();
    match.mapMgr.changeMap();
    startSkillManagers(match);
    match.overlapSys = GameSystemMgr.instance.addSystem(new OverlapSystem());
    match.overlapSys.setEntity(EntityMgr.instance.entities);
    PhysicsMgr.instance.startCheckOrder();
    NavMeshMgr.instance.startCheck();
    EntityMgr.instance.startUpdate();
    GameSystemMgr.instance.startUpdate();
  }

  /** Adds a figure by the id of its row: a hider, boss, puppet or robot. The first hider is the player's. */
  async add(rowId: number, at: Vector3, yaw = 0): Promise<BaseRoleEntity> {
    const { match } = this;
    const data = recordOf(rowId);
    data.index = match.playerCampEntities.length;
    data.isMe = data.type === RoleType.Player && match.roleEntity === null;
    await loader.load(data.modelUrl);
    return buildFigure(match, {
      data,
      pattern: PatternType.Normal,
      isMainRole: data.isMe,
      parts: { attrSystem: AttrSystem, propSystem: PropSystem, skillSystem: SkillSystem, stateSystem: StateSystem },
      position: at,
      rotation: Quaternion.fromEuler(yaw, 0, 0, new Quaternion()),
      setUp({ skillSystem }) {
        skillSystem.initByCfg(data.skinCfg);
        skillSystem.AddTransSkill();
      },
      tree: () => treeOf(data.type),
      slots: { KeyBoradInput: match.keyBoardInput },
    });
  }

  /** Loads a skill's effects and uses it. An item's skill first needs the item in the figure's bag. */
  async use(user: BaseRoleEntity, id: number): Promise<void> {
    await loader.load(looksOf(id).map(prefabUrl));
    const skill = buildSkill(id, user)!;
    const cfg = ConfigMgr.instance.getPropCfgById(id);
    if (cfg) user.propSystem.addPropEntity(Object.assign(new BasePropEntity(), { cfg, skillData: skill }));
    user.bttree.database.setData(isOwn(id) ? 'roleSelfSkill' : 'SelSkill', skill.clone());
  }
}

const isOwn = (id: number) => id > 700_000 && id < 800_000;

function treeOf(type: RoleType): BTNode {
  const ids = Object.keys(skills).map(Number);
  const moves = [
    ...releases(ids.filter(isOwn), id => new RoleSelfSkillIsCondition(id)),
    ...releases(ids.filter(id => !isOwn(id)), id => new SelSkillIsCondition(id)),
  ];
  if (type !== RoleType.Player) return firstOf(null, ...moves, new Pose());
  return firstOf(
    null,
    hitBranch(),
    new Buff20302Action(new HasBuffCondition()),
    ...moves,
    new Buff20502FollowAction(new BuffControlledCondition(BuffId.PuppetString)),
    new RoleMoveByRockerAction(new RockerInputCondition()),
    new Pose(),
  );
}

function recordOf(rowId: number): PlayerData {
  const config = ConfigMgr.instance;
  const data = PlayerData.create();
  if (rowId === ROBOT || rowId < BOSSES) {
    fillHider(data, config.getSkinRoleCfgById(config.getRoleCfgById(rowId)!.skinID[0]!)!);
    data.type = rowId === ROBOT ? RoleType.robot : RoleType.Player;
    return data;
  }
  const skin = config.getSkinMonsterCfgById(config.getMonsterCfgById(rowId)!.skinID[0]!)!;
  fillBoss(data, skin);
  if (rowId < PUPPETS) return data;
  // A puppet has the model of the hider that it was.
  const body = config.getSkinRoleCfgById(config.getRoleCfgById(rowId - PUPPETS + 1000)!.skinID[0]!)!;
  const { normalTexture, zombieTexture, model } = body;
  return Object.assign(data, { type: RoleType.Puppet, skinCfg: { ...skin, model }, modelUrl: prefabUrl(model), normalTexture, zombieTexture });
}

/** All effects that a skill's rows mention. */
function looksOf(id: number): string[] {
  const config = ConfigMgr.instance;
  const skill = config.getSkillById(id)!;
  const bullets = skill.bulletID.flatMap(bullet => config.getBulletCfg(bullet) ?? []);
  const buffs = [...skill.buffID, ...skill.selfBuffID, ...bullets.flatMap(({ createBuffID }) => createBuffID)].flatMap(buff => config.getBuffCfgById(buff) ?? []);
  return [
    skill.releaseEffect,
    skill.performEffect,
    skill.hitEffect,
    ...bullets.map(({ bulletSpecialEffects }) => bulletSpecialEffects),
    ...buffs.flatMap(({ buffStartEffect, specialEffects, buffEndEffect }) => [buffStartEffect, specialEffects, buffEndEffect]),
  ].filter(Boolean);
}
