import { engine } from '../../engine/Engine.ts';
import { query } from '../../engine/host/page.ts';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { Node3D } from '../../engine/scene/Node3D.ts';
import { breathe } from '../../engine/time/breathe.ts';
import { clock } from '../../engine/time/clock.ts';
import { FRAME_MS } from '../../engine/time/frames.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { BuffId } from '../../world/skill/BuffId.ts';
import { buildSkill } from '../../world/skill/buildSkills.ts';
import { SkillStage } from '../SkillStage.ts';

const DRAWN_EVERY = 8;
/** Skills with a ribbon need more drawn frames, because each one adds a corner to the ribbon. */
const DRAWN_OFTEN: Readonly<Record<number, number>> = { 701001: 2 };
const SPRINT = 901;
const ROBOT_ROPE = 902;
const PUPPET_CALL = 205;
const PRAYER = 701201;
const CUT = 201;
const SETTLED_MS = 600;
/** How long after the blow its effect is visible. */
const AFTER_MS = 250;

/** Distance of the skill's victim, in metres. */
const AHEAD: Readonly<Record<number, number>> = { 202: 5, 203: 4.5, 204: 4, 205: 6, 206: 5, 208: 6, 200401: 4, 200601: 4 };
/** Milliseconds until the skill reaches its victim, or until its buff is visible. */
const ON_ITS_WAY: Readonly<Record<number, number>> = { 203: 200, 204: 900, 205: 1500, 206: 400, 208: 200, 200401: 200, 200601: 200, 700801: 700, 30101: 1000, 30104: 1200, 701301: 1300, 701401: 1300 };
/** How long the circle takes to open. */
const CIRCLE_MS = 900;
/** Skills that are shown on a running figure. */
const RUNNING = [SPRINT, 30201, 700601];

const place = (side: number, ahead: number) => new Vector3(side, 0, 18.5 + ahead);

/** Shows a skill at its best moment, with suitable victims. `id` is the skill, and `wait` adds milliseconds. */
async function skill(): Promise<void> {
  const id = Number(query('id') || 200101);
  const stage = new SkillStage();
  await stage.open();
  const isHiders = id === SPRINT || id === ROBOT_ROPE || (id > 30_000 && id < 40_000) || (id > 700_000 && id < 800_000);
  const user = isHiders ? await castHiders(stage, id) : await castHunter(stage, id);
  aimCamera(stage, isHiders ? 2 : aheadOf(id));
  await play(SETTLED_MS);
  if (id === PUPPET_CALL) for (const hider of stage.match.playerCampEntities) hider.attrSystem.takeBuff(stringOf(user));
  if (RUNNING.includes(id)) Object.assign(stage.match.keyBoardInput, { rockerDeg: 180, rockerPer: 1 });
  await stage.use(user, id);
  const row = ConfigMgr.instance.getSkillById(id)!;
  const toWork = row.attackForwardTime + Math.max(row.operantTime, row.performEffect ? row.effectDelayTime : 0);
  await play(toWork + row.resultDelayTime + (ON_ITS_WAY[id] ?? (isForFallen(id) ? CIRCLE_MS : 0)) + AFTER_MS + Number(query('wait') || 0));
  clock.pause('look');
}

/** A hider with a friend, in front of a boss. */
async function castHiders(stage: SkillStage, id: number): Promise<BaseRoleEntity> {
  const own = id > 700_000 ? 1000 + Math.floor((id - 700_000) / 100) : 1001;
  const user = await stage.add(own, place(0, 0));
  const friend = await stage.add(own === 1002 ? 1004 : 1002, place(1.3, 0.3), -20);
  friend.attrSystem.setHp(200);
  const boss = await stage.add(2001, place(-0.6, 5), 180);
  if (id === PRAYER) for (const wound of buildSkill(CUT, boss)!.buffCfgs) friend.attrSystem.takeBuff(wound);
  const robot = await stage.add(5001, place(0.8, 4));
  robot.sp.active = id === ROBOT_ROPE;
  robot.bttree.database.setData('RobotFollowBoss', boss);
  return id === ROBOT_ROPE ? robot : user;
}

/** A hunter in front of hiders, which lie on the floor for skills that need that. */
async function castHunter(stage: SkillStage, id: number): Promise<BaseRoleEntity> {
  const ahead = aheadOf(id);
  const hunter = await stage.add(hunterWith(id), place(0, 0));
  for (const [i, side] of [0, 1.1].entries()) {
    const hider = await stage.add(1001 + i, place(side, ahead + i * 0.4), 180);
    hider.stateSystem.isFall = isForFallen(id);
    if (isForFallen(id)) hider.attrSystem.setHp(0);
  }
  return hunter;
}

const isForFallen = (id: number) => /^20\d\d0[23]$/.test(String(id));
const aheadOf = (id: number) => AHEAD[id] ?? (isForFallen(id) ? 2.8 : 1.6);

function hunterWith(id: number): number {
  const monsters = ConfigMgr.instance.getMap(ConfigTables.monster)!;
  const skins = Object.values(ConfigMgr.instance.getMap(ConfigTables.skinMonster)!);
  const has = (skin: (typeof skins)[number]) => [...skin.normalAttack, ...skin.skillID, skin.transversionSkill, skin.tractionSkill].includes(id);
  return skins.find(skin => monsters[skin.monsterID] && has(skin))?.monsterID ?? 2001;
}

function stringOf(boss: BaseRoleEntity) {
  const blow = boss.skillSystem.skills[0]!;
  return blow.buffCfgs.find(({ cfg }) => cfg.id === BuffId.PuppetString)!;
}

/** Places the camera behind the user and to the side, so that no figure hides another. */
function aimCamera({ match }: SkillStage, ahead: number): void {
  const { cameraScript, curMap } = match.mapMgr;
  const middle = curMap.scene3d.addChild3D(new Node3D('middle'));
  middle.transform.position = place(0, ahead / 2);
  cameraScript.setTarget(middle, 'role', { isAtOnce: true });
  cameraScript.radius = 3.2 + ahead / 3;
  cameraScript.setCameraPos(-180 + 50 + Number(query('turn') || 0), 16);
}

/**
 * Advances the time in steps, because drawing may be slow. Some frames must be drawn, because particles only move then.
 */
async function play(ms: number): Promise<void> {
  engine.isHeld = true;
  const frames = Math.ceil(ms / FRAME_MS);
  const drawnEvery = DRAWN_OFTEN[Number(query('id'))] ?? DRAWN_EVERY;
  for (let left = frames; left > 0; left--) {
    engine.step(FRAME_MS, left % drawnEvery === 1);
    await breathe();
  }
  engine.isHeld = false;
}

export const places = { skill };
