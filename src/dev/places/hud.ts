import { engine } from '../../engine/Engine.ts';
import { stage } from '../../engine/stage/stage.ts';
import { clock } from '../../engine/time/clock.ts';
import { timeOnce } from '../../engine/time/waits.ts';
import { GameManager } from '../../match/GameManager.ts';
import { addToFeed } from '../../world/state/feed.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import { BasePropEntity } from '../../world/objects/BasePropEntity.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { DrawCount } from '../DrawCount.ts';
import { marks } from '../marks.ts';
import { FRAME_MS } from '../../engine/time/frames.ts';
import { MapId } from '../../services/config/MapId.ts';
import { playUntil, startMatch } from '../playMatch.ts';
import { openMap } from '../enterMap.ts';
import { stand } from '../stand.ts';
import { until } from '../until.ts';

// The HUD with as many parts as possible. All figures except the player's stand still.

const POTION = 30101;
const WATCH = 30201;
const SETTLED_MS = 1500;
const LOOKED_AT_MS = 60_000;

async function match(isHunter = false, isAlone = false): Promise<GameManager> {
  Object.assign(GameConst, { skipStart: true, debug_noBoss: true, debug_noAI: true, justme: isAlone });
  await openMap(MapId.Castle);
  const match = await startMatch({ isHunter, mapId: MapId.Castle });
  await timeOnce(SETTLED_MS, match);
  return match;
}

function hurt(hider: BaseRoleEntity, share: number): void {
  const { roleData, attrSystem, stateSystem } = hider;
  attrSystem.healthPoint = roleData.HP = Math.round(roleData.MaxHP * share);
  stateSystem.isFall = share === 0;
  EventMgr.instance.event(EventName.UpdateHeadIcon, hider);
}

/** Every kind of text at once: the news, a fixed message and a short one. */
function news(match: GameManager): void {
  const about = { desc: '玩家', name1: match.playerDatas[2]!.getName(), hasName: true, headType: 2 };
  addToFeed(match, { desc: '水晶已经出现。', headType: 1 });
  addToFeed(match, { ...about, desc1: '已经被击倒' });
  addToFeed(match, { ...about, desc1: '需要你的帮助' });
  addToFeed(match, { ...about, desc: '对玩家', desc1: '开启了转化，转化进度42%', isself: true, headType: 1 });
  match.gameViewMgr.setTips(true, '怪物就在附近，请耐心躲藏');
  UIMgr.showTips('圣水赐福，加快收集魔法水晶', LOOKED_AT_MS);
}

function carry(id: number): BasePropEntity {
  return Object.assign(new BasePropEntity(), { cfg: ConfigMgr.instance.getPropCfgById(id)! });
}

async function hider(): Promise<void> {
  const game = await match();
  const { gameViewMgr: hud, playerCampEntities } = game;
  const { view } = hud;
  playerCampEntities.forEach((hider, i) => hurt(hider, [1, 0.5, 0, 0.2][i]!));
  hud.showHeadContainer(true);
  hud.showHatred(2001, 55, 0, 0, 0, 0, 100);
  UserData.instance.CrystalNum = 1000;
  hud.setCrystalPro(1000, 1000);
  hud.updatePropBox([carry(POTION), carry(WATCH), null]);
  hud.showBuffBox(true);
  ['jiansu_buff.jpg', 'xuanyun_buff.jpg', 'shufu_buff.jpg'].forEach((icon, i) => {
    hud.setBuffIcon(i + 1, `gameiii/${icon}`);
    hud.setBuffMaskPro(i + 1, i * 0.3);
  });
  hud.setBuffIconNum(3);
  news(game);
  // Stops the game's own checks, which would hide these parts again.
  game.patternFsm.currentPattern!.stopCheckObj();
  view.install_btn.showBtn(true);
  const seen = game.roleEntity!.stateSystem;
  seen.beseen[0] = seen.behear[0] = true;
  view.roleSelfSkill.bindClick(() => true, 90_000);
  view.skill_btn.bindClick(() => true, 15_000);
}

async function hunter(): Promise<void> {
  const game = await match(true);
  const { gameViewMgr: hud, playerCampEntities } = game;
  playerCampEntities.forEach((hider, i) => hurt(hider, [1, 0.5, 0, 0.2][i]!));
  hud.showHeadContainer(true);
  news(game);
  EventMgr.instance.event(EventName.START_TIMES);
}

/** The crystal's mini-game. `--wait` chooses the moment: the ring, the zone after 1.2 seconds, the button half a second later. */
async function timingGame(): Promise<void> {
  const game = await match(false, true);
  const crystal = game.machines.find(machine => machine.ismachine)!;
  const { position } = crystal.sp!.transform;
  stand(NavMeshMgr.instance.patrol.getRandomNode('5_NavMesh', 0, position.clone(), 2), position);
  await timeOnce(300, game);
  game.machineMStates[crystal._index]!.addControls(0);
  game.roleEntity!.bttree.database.setData('TargetMahine', crystal);
  await until(() => game.gameViewMgr.view.gamePuzzleView.visible);
}

/** The mini-game stopped right after a strike, to look at its result. */
async function judged(isPerfect: boolean): Promise<void> {
  await timingGame();
  const { gamePuzzleView: { btn_speeds, box_angle, normal } } = GameManager.instance.gameViewMgr.view;
  // The perfect zone is the gap in the ring, from where the rest ends to where it starts.
  const isInZone = () => (box_angle.rotation - normal.end + 720) % 360 < (normal.start - normal.end + 720) % 360;
  await playUntil(() => btn_speeds.visible && isInZone() === isPerfect);
  engine.isHeld = true;
  stage.pointer('down', 1200, 600, 1);
  for (let frame = 0; frame < 12; frame++) engine.step(FRAME_MS, frame === 11);
}

async function struggle(): Promise<void> {
  const game = await match();
  const { stateSystem } = game.roleEntity!;
  hurt(game.roleEntity!, 0);
  stateSystem.toPuppetEnergy = 60;
  stateSystem.soulFeederParamA = 0;
  stateSystem.soulFeederParamB = 5;
  stateSystem.isAbsorb = true;
}

async function danger(): Promise<void> {
  const game = await match();
  game.roleEntity!.bttree.database.setData('DangerousStateVisible', true);
}

const BLOCK = 30;
const ROUNDS = 15;

/** Measures what the fullest HUD adds to a frame without the 3D scene: milliseconds and draw calls. */
async function costs(): Promise<void> {
  await hider();
  const { mapMgr, gameViewMgr: { view } } = GameManager.instance;
  mapMgr.curMap.scene3d.visible = false;
  engine.isHeld = true;
  const count = new DrawCount();
  const measure = (isShown: boolean) => {
    view.contentRoot.visible = isShown;
    engine.step(FRAME_MS);
    count.take();
    const start = clock.now();
    for (let frame = 0; frame < BLOCK; frame++) engine.step(FRAME_MS);
    return { ms: (clock.now() - start) / BLOCK, draws: count.take().draws };
  };
  // Measures both alternately and uses the median, because other programs are running too.
  const added = Array.from({ length: ROUNDS }, () => [measure(false), measure(true)] as const).map(([without, whole]) => ({ ms: whole.ms - without.ms, draws: whole.draws - without.draws }));
  marks['costs'] = JSON.stringify(added.sort((a, b) => a.ms - b.ms)[Math.floor(ROUNDS / 2)]);
}

export const places = {
  'hud-hider': hider,
  'hud-hunter': hunter,
  'timing-game': timingGame,
  'timing-hit': () => judged(true),
  'timing-miss': () => judged(false),
  struggle,
  danger,
  'hud-costs': costs,
  feed: () => match().then(news),
};
