import { beforeAll, expect, it, vi } from 'vitest';
import { Random } from '../../src/engine/core/random.ts';
import { Vector3 } from '../../src/engine/math/Vector3.ts';
import { stage } from '../../src/engine/stage/stage.ts';
import { clock } from '../../src/engine/time/clock.ts';
import type { Node2D } from '../../src/engine/ui/Node2D.ts';
import { wayOut } from '../../src/world/nav/wayOut.ts';
import { leaveMatch, playFor, playUntil, startMatch } from '../../src/dev/playMatch.ts';
import { getActiveChild } from '../../src/match/developer/minds.ts';
import type { GameManager } from '../../src/match/GameManager.ts';
import { loader } from '../../src/engine/assets/Loader.ts';
import { mapFiles } from '../../src/match/matchFiles.ts';
import { ConfigMgr } from '../../src/services/config/ConfigMgr.ts';
import { MapId } from '../../src/services/config/MapId.ts';
import { GameConst } from '../../src/shell/GameConst.ts';
import { pageMask } from '../../src/shell/pages/pageMask.ts';
import { UIConfig } from '../../src/shell/UIConfig.ts';
import { UIMgr } from '../../src/shell/UIMgr.ts';
import { GamePhase } from '../../src/world/state/GamePhase.ts';
import { bootGame } from './boot.ts';

const LONG = 400_000;
const LONGEST_MS = 20 * 60_000;
/** Frames for which controls may be wrong, because taps come between two frames, and the joystick takes up a thumb a frame later. */
const PATIENCE = 4;
const [THUMB, FINGER] = [1, 2];

const OFFERS = ['hide_btn', 'install_btn', 'treat_btn', 'pick_btn'] as const;
const HIDERS = ['rocker', 'buffBox', 'propBox', 'sneak_box', 'skill_btn', 'roleSelfSkill', 'exhide_btn', 'gamePuzzleView', 'strugleView'] as const;
const HUNTERS = ['rocker', 'buffBox', 'attk_btn', 'skill_btn', 'call_btn', 'transfer_btn'] as const;
type Part = (typeof OFFERS)[number] | (typeof HIDERS)[number] | (typeof HUNTERS)[number];

/** The expected controls while the player's figure runs one of these leaves. With others, the player has all controls or sneaks. */
const BY_LEAF: Record<string, readonly Part[]> = {
  DeadAction: [],
  FallCrawlAction: ['rocker'],
  RoleEnterHideAction: ['buffBox'],
  RoleHidingAction: ['buffBox', 'exhide_btn'],
  RoleExHideAction: ['buffBox'],
  RoleControlMachineAction: ['buffBox', 'gamePuzzleView'],
};
const STUN = 20302;
const HELPLESS: readonly Part[] = ['buffBox', 'propBox'];
const STUNNED: readonly Part[] = ['buffBox'];
const ALONE: readonly Part[] = ['rocker', 'buffBox'];
const SNEAKS: readonly Part[] = ['rocker', 'buffBox', 'sneak_box'];
const FREE: readonly Part[] = [...SNEAKS, 'propBox', 'skill_btn', 'roleSelfSkill'];

let match: GameManager;

beforeAll(async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  match = await bootGame(MapId.Castle);
  await loader.load(mapFiles({ mapId: MapId.Forest }));
}, LONG);

const part = (name: Part): Node2D => match.gameViewMgr.view[name];

function isSeen(node: Node2D | null): boolean {
  for (let at = node; at && at !== match.gameViewMgr.view; at = at.parent as Node2D | null) if (!at.visible) return false;
  return true;
}

function middleOf(node: Node2D): [number, number] {
  const { x, y } = node.localToGlobal({ x: node.width / 2, y: node.height / 2 });
  return [x, y];
}

/** Simulates a player who taps any visible button, pushes the joystick in any direction, and appears wherever something can be done. */
class AnyPlayer {
  private readonly whim: Random;
  private nextAt = 0;
  private isPushing = false;

  constructor(seed: number) {
    this.whim = new Random(seed);
  }

  act(): void {
    if (clock.currTimer < this.nextAt) return;
    const { whim } = this;
    this.nextAt = clock.currTimer + whim.range(100, 1200);
    const deed = whim.next();
    if (deed < 0.25) this.push();
    else if (deed < 0.35) this.turnUp();
    else this.tap();
  }

  get pushes(): boolean {
    return this.isPushing;
  }

  lift(): void {
    if (this.isPushing) stage.pointer('up', 0, 0, THUMB);
    this.isPushing = false;
  }

  private push(): void {
    const [x, y] = middleOf(part('rocker'));
    const angle = this.whim.range(0, 2 * Math.PI);
    this.lift();
    if (this.whim.next() < 0.2) return;
    stage.pointer('down', x + 60 * Math.cos(angle), y + 60 * Math.sin(angle), THUMB);
    // A black page may cover the joystick.
    this.isPushing = isSeen(part('rocker')) && !pageMask()?.visible;
  }

  private tap(): void {
    const { view } = match.gameViewMgr;
    const { gamePuzzleView: puzzle } = view;
    const buttons: Node2D[] = [...OFFERS, ...HIDERS.slice(2, 7), ...HUNTERS.slice(2)].map(name => part(name as Part));
    const seen = [...buttons, puzzle.btn_speeds, puzzle.btn_exit, view.strugleView.right_btn, view.box_fail.btn_ok].filter(isSeen);
    const button = this.whim.pick(seen);
    if (!button || (button === view.box_fail.btn_ok && this.whim.next() < 0.8)) return;
    const [x, y] = middleOf(button);
    stage.pointer('down', x, y, FINGER);
    stage.pointer('up', x, y, FINGER);
  }

  private turnUp(): void {
    const { roleEntity: player, night, machines, hidePoints, hiderEntities, mapId, mapMgr } = match;
    const { isHide, isFall, isDead, isControlMachine } = player!.stateSystem;
    if (night.shots.size > 0 || isHide || isFall || isDead || isControlMachine) return;
    const fallen = hiderEntities.filter(({ stateSystem }) => stateSystem.isFall && !stateSystem.isDead).map(({ sp }) => sp.transform.position);
    const places: Vector3[] = [...machines, ...hidePoints.slice(0, 4)].map(({ checkPos }) => checkPos!);
    if (night.isGrailFull) places.push(mapMgr.curMap.portal!.transform.position, wayOut(mapId));
    const place = this.whim.pick([...places, ...fallen]);
    if (place) player!.sp.transform.position = new Vector3().copy(place);
  }
}

function expected(isHunter: boolean): readonly Part[] {
  const { night, roleEntity, keyBoardInput } = match;
  const { stateSystem, attrSystem, bttree } = roleEntity!;
  if (night.shots.size > 0 || stateSystem.isClear) return [];
  if (isHunter) return night.isHunterIn ? HUNTERS : [];
  if (night.isDecided) return [];
  const leaf = getActiveChild(bttree._root)?.constructor.name ?? '';
  if (leaf === 'FallCrawlAction' && stateSystem.isAbsorb) return ['rocker', 'strugleView'];
  if (stateSystem.isBeControl) return BY_LEAF[leaf] ?? HELPLESS;
  if (attrSystem.hasBuff(STUN)) return BY_LEAF[leaf] ?? STUNNED;
  // The player has tapped to hide, but the figure first finishes its skill.
  if (bttree.database.getDataByName('roleSelfSkill') && bttree.database.getDataByName('TargetHidePoint')) return BY_LEAF['RoleEnterHideAction']!;
  return BY_LEAF[leaf] ?? (!night.isHunterIn ? ALONE : keyBoardInput.click_SneakBtn ? SNEAKS : FREE);
}

/** The faults of the player's controls in this frame. */
function faults(isHunter: boolean, player: AnyPlayer): string[] {
  const due = expected(isHunter);
  const { keyBoardInput, gameViewMgr: { view }, roleEntity } = match;
  const leaf = getActiveChild(roleEntity!.bttree._root)?.constructor.name;
  const wrong: string[] = (isHunter ? HUNTERS : HIDERS).filter(name => isSeen(part(name)) !== due.includes(name));
  if (!due.includes('rocker') || BY_LEAF[leaf ?? '']) wrong.push(...OFFERS.filter(name => isSeen(part(name))));
  if (view.sneak_img.skin.includes('squat') !== keyBoardInput.click_SneakBtn) wrong.push('crouch icon');
  if (due.includes('rocker') ? player.pushes && keyBoardInput.rockerPer <= 0 : keyBoardInput.rockerPer > 0) wrong.push('push');
  const { isFixedAni, isOnlyCam } = match.mapMgr.cameraScript;
  if (due.includes('rocker') && (isFixedAni || isOnlyCam)) wrong.push('camera');
  return wrong.map(what => `${leaf}: ${what}`);
}

const HUNTER_SKINS = [200102, 200202, 200302, 200402, 200502, 200602, 200802];

/** `MORE=40 npx vitest run tools/matches/anyPlayer.test.ts` plays 40 more matches on each side; `FROM=40` continues after those. */
const FROM = Number(process.env['FROM'] ?? 0);
const more = Array.from({ length: Number(process.env['MORE'] ?? 0) }, (_, i) => FROM + i + 1).flatMap(seed => {
  const hunter = HUNTER_SKINS[seed % HUNTER_SKINS.length]!;
  const map = seed % 2 === 0 ? MapId.Castle : MapId.Forest;
  return [['hides from', hunter, map, seed], ['hunts as', hunter, map, seed]] as const;
});

it.each([
  ...HUNTER_SKINS.map((hunter, i) => ['hides from', hunter, i % 2 === 0 ? MapId.Castle : MapId.Forest, hunter] as const),
  ['hunts as', 200102, MapId.Castle, 200102] as const,
  ...more,
])('a player who %s %d on map %d always has the right controls, and the match ends (seed %d)', { timeout: LONG }, async (side, hunter, mapId, seed) => {
  const isHunter = side === 'hunts as';
  Object.assign(GameConst, { SelectBoss: true, SelectBossId: hunter });
  await startMatch({ seed, mapId, isHunter, skin: isHunter ? hunter : ConfigMgr.instance.getAiManagementCfgById(1)!.skinRoleID[seed % 5]! });
  const player = new AnyPlayer(seed);
  const since = new Map<string, number>();
  const found = new Set<string>();
  const hasEnded = await playUntil(({ curPhase }) => {
    if (curPhase.value !== GamePhase.InGame) return true;
    const now = faults(isHunter, player);
    for (const fault of since.keys()) if (!now.includes(fault)) since.delete(fault);
    for (const fault of now) {
      since.set(fault, (since.get(fault) ?? 0) + 1);
      if (since.get(fault)! > PATIENCE) found.add(fault);
    }
    player.act();
    return false;
  }, LONGEST_MS);
  player.lift();
  await playFor(100);
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  leaveMatch();
  Object.assign(GameConst, { SelectBoss: false, SelectBossId: -1 });
  expect({ hasEnded, found: [...found] }).toEqual({ hasEnded: true, found: [] });
});
