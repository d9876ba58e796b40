import { isSteered } from '../../ai/common/figures.ts';
import { SeekerMemorySystem } from '../../ai/memory/SeekerMemorySystem.ts';
import { HatredSystem } from '../../ai/senses/HatredSystem.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { frameOnce, timeOnce } from '../../engine/time/waits.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { buildFigure, type FigurePlan } from '../../world/entity/buildFigure.ts';
import { MonsterAni } from '../../world/entity/clips.ts';
import { StateSystem } from '../../world/entity/StateSystem.ts';
import { PropSystem } from '../../world/objects/PropSystem.ts';
import { AttrSystem } from '../../world/skill/AttrSystem.ts';
import { SkillSystem } from '../../world/skill/SkillSystem.ts';
import type { MatchState } from '../../world/state/MatchState.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { RoleType } from '../../world/state/RoleType.ts';
import { chooseRoute } from './patrolRoute.ts';
import { markRoute } from '../developer/markPlaces.ts';
import { bossTree, minionTree, playerBossTree, robotTree, servantTree } from './seekerTrees.ts';

export const SEEKER_PARTS = { hatredSystem: HatredSystem, attrSystem: AttrSystem, propSystem: PropSystem, skillSystem: SkillSystem, stateSystem: StateSystem };

const FLICKER_FRAMES = 10;
/** The position of figures that aren't in play yet. */
const ASIDE = new Vector3(0, 0, 35);
const BOSS_PLACED_MS = 1500;
const MINION_PLACED_MS = 3000;

/** Creates the common parts of bosses, minions, robots and puppets. They stay paused until something activates them. */
export function createSeeker(match: MatchState, plan: Omit<FigurePlan, 'parts'> & { parts?: Partial<FigurePlan['parts']> }): BaseRoleEntity {
  const seeker = buildFigure(match, {
    ...plan,
    parts: { ...SEEKER_PARTS, ...plan.parts },
    setUp(entity) {
      entity.hatredSystem!.gameViewMgr = match.gameViewMgr;
      entity.skillSystem.initByCfg(entity.roleData.skinCfg);
      entity.skillSystem.isAutoSelSkill = true;
      if (entity.roleData.type === RoleType.Boss) {
        entity.skillSystem.AddTractionSkill();
        entity.skillSystem.AddTransSkill();
      }
      plan.setUp?.(entity);
    },
    slots: { lockTarget: null, ...plan.slots },
  });
  void flicker(seeker);
  seeker.playAni(MonsterAni.stand, { crossFade: false });
  seeker.setPause(true);
  return seeker;
}

/**
 * Draws all materials of a figure once, because the first frame with a new material is slow. The player's hunter keeps
 * the material that makes it visible through posts.
 */
async function flicker(seeker: BaseRoleEntity): Promise<void> {
  seeker.changeMat('PerXrayMat');
  for (const look of ['DefaultMat', 'PerXrayMat', seeker.roleData.isMe ? 'PerMat' : 'DefaultMat'] as const) {
    await frameOnce(FLICKER_FRAMES, seeker);
    seeker.changeMat(look);
  }
}

/** Creates the bosses that hunt the player. Their entrance cutscene shows and activates them. */
export function createBosses(match: MatchState): void {
  const keys = ConfigMgr.instance.getScenePatrolPointBossKey(match.mapId);
  match.bossDatas.forEach((data, i) => {
    const { route, position, rotation } = chooseRoute(keys, i === 0);
    markRoute(route);
    const boss = createSeeker(match, {
      data,
      pattern: PatternType.Normal,
      hasFootsteps: true,
      parts: { memorySystem: SeekerMemorySystem },
      position,
      rotation,
      tree: bossTree,
      slots: { PatrolPathCfg: route, canCall: true },
    });
    boss.checkOb = false;
    boss.sp.active = GameConst.debug_instBossShow;
    void timeOnce(BOSS_PLACED_MS, boss).then(() => {
      match.mapMgr.curMap.getBossBornEffect()?.transform.position.copy(position);
      boss.sp.transform.position = position;
      boss.sp.active = GameConst.debug_instBossShow;
    });
  });
}

/** Creates the player's boss, or with `isSeatTaken` an AI in its place. */
export function createPlayerBoss(match: MatchState, isSeatTaken: boolean): BaseRoleEntity {
  const { route, position, rotation } = chooseRoute(ConfigMgr.instance.getScenePatrolPointBossKey(match.mapId), true);
  const boss = createSeeker(match, {
    data: match.roleData,
    pattern: PatternType.CatcherIII,
    isMainRole: true,
    parts: { memorySystem: SeekerMemorySystem },
    position,
    rotation,
    setUp: ({ memorySystem }) => void (memorySystem!.isAutoSelAborbTarget = isSeatTaken),
    tree: isSeatTaken ? bossTree : playerBossTree,
    slots: { KeyBoradInput: match.keyBoardInput, PatrolPathCfg: route, canCall: true, CallEntity: null },
  });
  const { database } = boss.bttree;
  for (const key of ['CallEntity', 'SelSkill', 'AbsortTarget'] as const) match.roleDBkeyIds[key] = database.getDataId(key);
  boss.sp.active = false;
  return boss;
}

/** Creates the minion that the boss can call. */
export function createMinions(match: MatchState, pattern = PatternType.Normal): void {
  const keys = ConfigMgr.instance.getScenePatrolPointSmallKey(match.mapId);
  for (const data of match.monsterDatas) {
    const { route, position, rotation } = chooseRoute(keys, false);
    const minion = createSeeker(match, {
      data,
      pattern,
      rotation,
      setUp: entity => setAside(entity, match, position),
      tree: pattern === PatternType.CatcherIII ? servantTree : minionTree,
      slots: { PatrolPathCfg: route },
    });
    minion.sp.active = false;
  }
  const boss = match.bossMonsterEntities[0];
  // Players call the minion with a button instead.
  if (boss && !isSteered(boss)) boss.bttree.database.setData('CallEntity', match.monsterEntities[0] ?? null);
}

/** Creates the robot that a hider can call against the hunters. */
export function createRobots(match: MatchState): void {
  const keys = ConfigMgr.instance.getScenePatrolPointSmallKey(match.mapId);
  for (const data of match.callRoBotDatas) {
    const robot = createSeeker(match, {
      data,
      pattern: PatternType.Normal,
      setUp: entity => setAside(entity, match, new Vector3()),
      tree: robotTree,
      slots: { PatrolPathCfg: chooseRoute(keys, false).route, RobotFollowBoss: null, SelSkill: null },
    });
    robot.sp.active = false;
    robot.stateSystem.isDead = true; // until it's called, so that nobody hunts it at its waiting position
    robot.hatredSystem!.setTagets(match.bossMonsterEntities);
  }
}

/** Sets the targets of the boss and its minion: first all hiders, then the robot. */
export function setPrey(match: MatchState): void {
  const prey = GameConst.noplayer ? match.roleAIEntities : [...match.playerCampEntities, ...match.CallRobotCampEntities];
  for (const seeker of [match.bossMonsterEntities[0], match.monsterEntities[0]]) seeker?.hatredSystem!.setTagets(prey);
}

function setAside(seeker: BaseRoleEntity, match: MatchState, position: Vector3): void {
  seeker.checkOb = false;
  seeker.survivalTime = seeker.roleData.cfg.survivalTime;
  seeker.stateSystem.gameViewMgr = match.gameViewMgr;
  void timeOnce(0, seeker).then(() => (seeker.sp.transform.position = ASIDE));
  void timeOnce(MINION_PLACED_MS, seeker).then(() => {
    if (seeker.isPause) seeker.sp.transform.position = position;
  });
}
