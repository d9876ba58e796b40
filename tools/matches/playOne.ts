import { loader } from '../../src/engine/assets/Loader.ts';
import { pool } from '../../src/engine/core/pool.ts';
import { random } from '../../src/engine/core/random.ts';
import { engine } from '../../src/engine/Engine.ts';
import { stage } from '../../src/engine/stage/stage.ts';
import { breathe } from '../../src/engine/time/breathe.ts';
import { clock } from '../../src/engine/time/clock.ts';
import { timer } from '../../src/engine/time/timer.ts';
import { tween } from '../../src/engine/time/tween.ts';
import { leaveMatch } from '../../src/dev/playMatch.ts';
import { rosterFiles } from '../../src/match/matchFiles.ts';
import type { GameManager } from '../../src/match/GameManager.ts';
import { NormalPattern } from '../../src/match/NormalPattern.ts';
import { ConfigMgr } from '../../src/services/config/ConfigMgr.ts';
import { UserData } from '../../src/services/UserData.ts';
import { EventMgr } from '../../src/shell/events/EventMgr.ts';
import { EventName } from '../../src/shell/events/EventName.ts';
import { UIConfig } from '../../src/shell/UIConfig.ts';
import { UIMgr } from '../../src/shell/UIMgr.ts';
import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';
import { GamePhase } from '../../src/world/state/GamePhase.ts';
import { PatternType } from '../../src/world/state/PatternType.ts';
import type { MatchRecord } from './MatchRecord.ts';
import { Watcher } from './Watcher.ts';

const FRAME_MS = 1000 / 60;
const LONGEST_MS = 15 * 60_000;

export interface Orders {
  seed: number;
  /** How well the AI in the player's seat works crystals. */
  level: number;
}

/** Plays a whole match, and tells how it went. */
export async function playOne(match: GameManager, { seed, level }: Orders): Promise<MatchRecord> {
  const troubles: string[] = [];
  const [error, warn] = [console.error, console.warn];
  console.error = console.warn = (...words: unknown[]) => void troubles.push(words.map(String).join(' ').slice(0, 300));
  const watcher = new Watcher();
  const start = await enter(match, seed, level);
  const heard = listen(match, start);
  try {
    while (match.curPhase.value === GamePhase.InGame && clock.currTimer - start < LONGEST_MS) {
      engine.step(FRAME_MS, false);
      await breathe();
      watcher.look(clock.currTimer, match.allEntities);
    }
    const lengthMs = clock.currTimer - start;
    const hasEnded = match.curPhase.value === GamePhase.end;
    const record = { seed, lengthMs, hasEnded, ...heard.record, ...tally(match), stood: [...watcher.stood], dithered: [...watcher.dithered] };
    for (let i = 0; i < 5; i++) {
      engine.step(FRAME_MS, false);
      await breathe();
    }
    UIMgr.closeUIWithoutAny(UIConfig.GameView);
    leaveMatch();
    EventMgr.instance.offAllCaller(heard);
    for (let i = 0; i < 60; i++) engine.step(FRAME_MS, false);
    return { ...record, troubles, left: leftovers() };
  } finally {
    [console.error, console.warn] = [error, warn];
  }
}

async function enter(match: GameManager, seed: number, level: number): Promise<number> {
  random.seed(seed);
  const skins = ConfigMgr.instance.getAiManagementCfgById(1)!.skinRoleID;
  UserData.instance.curSkin = skins[seed % skins.length]!;
  NormalPattern.instance.seatLevel = level;
  match.changePattern(PatternType.Normal);
  match.initRoleMsg();
  await loader.load(rosterFiles(match));
  UIMgr.findUI(UIConfig.GameView)!.active = true;
  match.startGame(PatternType.Normal);
  return clock.currTimer;
}

/** What is only told while it happens. */
function listen(match: GameManager, start: number) {
  const since = () => clock.currTimer - start;
  const record = { conversions: 0, firstFallMs: null as number | null, entranceMs: null as number | null, firstHuntMs: null as number | null };
  const heard = { record };
  const { instance: events } = EventMgr;
  events.on(EventName.RoleFallDown, heard, () => (record.firstFallMs ??= since()));
  events.on(EventName.RoleBecomePuppet, heard, () => void record.conversions++);
  // Nobody is there to read the panel that tells the player of his end.
  events.on(EventName.RoleDead, heard, (who: BaseRoleEntity) => void (who.isMainRole && timer.callLater(heard, () => match.onGameEnd(false))));
  return heard;
}

function tally(match: GameManager) {
  const hiders = match.playerCampEntities;
  const sum = (field: 'collapseNum' | 'rescueNum' | 'crystalNum' | 'beDamageNum') => hiders.reduce((total, { gameInfo }) => total + gameInfo[field], 0);
  return {
    isWon: match.roleEntity?.stateSystem.isClear ?? false,
    hunter: match.bossMonsterEntities[0]?.roleData.cfg.id ?? 0,
    hiders: hiders.map(({ roleData, stateSystem }) => ({ role: roleData.cfg.id, isOut: stateSystem.isClear })),
    blows: match.monsterCampEntities.reduce((total, { gameInfo }) => total + gameInfo.hitNum, 0),
    falls: sum('collapseNum'),
    rescues: sum('rescueNum'),
    crystals: match.machines.filter(crystal => crystal.ismachine && crystal.isbroken).length,
    quarters: sum('crystalNum'),
  };
}

/** What a match that is over should have given back. */
function leftovers(): Record<string, number> {
  return {
    timers: timer.count,
    tweens: tween.count,
    listeners: EventMgr.instance.listenerCount + stage.listenerCount,
    nodes: countNodes(UIMgr.findUI(UIConfig.GameView)!),
    pooled: pool.count(),
  };
}

interface Tree {
  readonly children: readonly Tree[];
}

function countNodes(node: Tree): number {
  return node.children.reduce((count, child) => count + countNodes(child), 1);
}
