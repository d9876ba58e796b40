import { pool } from '../../src/engine/core/pool.ts';
import { clock } from '../../src/engine/time/clock.ts';
import { timer } from '../../src/engine/time/timer.ts';
import { FRAME_MS } from '../../src/engine/time/frames.ts';
import { leaveMatch, playFor, playUntil, startMatch } from '../../src/dev/playMatch.ts';
import { remains } from '../../src/dev/remains.ts';
import type { GameManager } from '../../src/match/GameManager.ts';
import { ConfigMgr } from '../../src/services/config/ConfigMgr.ts';
import { EventMgr } from '../../src/shell/events/EventMgr.ts';
import { EventName } from '../../src/shell/events/EventName.ts';
import { UIConfig, type ViewEntry } from '../../src/shell/UIConfig.ts';
import { UIMgr } from '../../src/shell/UIMgr.ts';
import type { BaseRoleEntity } from '../../src/world/entity/BaseRoleEntity.ts';
import { SkillCounts } from '../../src/world/skill/SkillCounts.ts';
import { GamePhase } from '../../src/world/state/GamePhase.ts';
import { Huntsman } from '../hunt/Huntsman.ts';
import { KINDS, type KindName } from '../hunt/kinds.ts';
import { FirstFind } from './FirstFind.ts';
import { Habits } from './Habits.ts';
import { Happenings } from './Happenings.ts';
import type { MatchRecord } from './MatchRecord.ts';
import { listenToConsole } from './troubles.ts';
import { Struggler } from './Struggler.ts';
import { Trail } from './Trail.ts';
import { Watcher } from './Watcher.ts';

const LONGEST_MS = 30 * 60_000;

export interface Orders {
  seed: number;
  /** The level of the AI that plays the player's figure, for filling crystals. */
  level: number;
  /** Whether the player's figure is the hunter. */
  isHunter: boolean;
  /** A simulated person plays the hunter instead of the game's AI. */
  as?: KindName;
  /** The castle by default. */
  mapId?: number;
}

/** Plays a whole match, and returns its results. */
export async function playOne(match: GameManager, orders: Orders): Promise<MatchRecord> {
  const { seed } = orders;
  const troubles: string[] = [];
  const restoreConsole = listenToConsole(troubles);
  const watcher = new Watcher();
  const firstFind = new FirstFind();
  const happenings = new Happenings(match);
  const trail = new Trail();
  const counts = (SkillCounts.current = new SkillCounts());
  const start = await enter(orders);
  const heard = listen(match, start);
  const habits = new Habits(match);
  const struggler = new Struggler(match);
  const huntsman = orders.as && new Huntsman(match, KINDS[orders.as], seed);
  try {
    await playUntil(() => {
      // During shots, and once the player has escaped, all figures stand still.
      if (!match.night.isStill && !match.roleEntity?.stateSystem.isClear) watcher.look(clock.currTimer, match.allEntities);
      habits.look(clock.currTimer);
      firstFind.look(clock.currTimer, match.bossMonsterEntities[0]);
      trail.look(clock.currTimer, match.allEntities);
      happenings.look(clock.currTimer - start);
      if (match.curPhase.value === GamePhase.InGame) huntsman?.act();
      struggler.act();
      return match.curPhase.value !== GamePhase.InGame;
    }, LONGEST_MS);
    const lengthMs = clock.currTimer - start;
    const hasEnded = match.curPhase.value === GamePhase.end;
    huntsman?.end();
    await playFor(5 * FRAME_MS);
    const { outs, backs, ropesMs, openMs, takenMs, longestTakenMs, lies } = habits;
    const record = {
      seed,
      lengthMs,
      hasEnded,
      ...heard.record,
      ...tally(match),
      firstFindMs: firstFind.ms,
      happenings: happenings.times,
      trail: trail.mark,
      skills: Object.fromEntries(counts.bySkill),
      habits: { outs, backs, ropesMs, openMs, takenMs, longestTakenMs, lies },
      stood: [...watcher.stood],
      dithered: [...watcher.dithered],
    };
    UIMgr.closeUIWithoutAny(UIConfig.GameView);
    leaveMatch();
    EventMgr.instance.offAllCaller(heard);
    await playFor(1000);
    return { ...record, troubles, left: { ...remains(UIMgr.findUI(UIConfig.GameView)!), pooled: pool.count() } };
  } finally {
    restoreConsole();
    heard.restore();
  }
}

async function enter({ seed, level, isHunter, mapId, as }: Orders): Promise<number> {
  const { skinRoleID, skinBossID } = ConfigMgr.instance.getAiManagementCfgById(1)!;
  const skins = isHunter ? skinBossID : skinRoleID;
  await startMatch({ seed, mapId, isHunter, seatLevel: as ? null : level, skin: skins[seed % skins.length]! });
  return clock.currTimer;
}

/** Collects what can only be learned from events during the match. */
function listen(match: GameManager, start: number) {
  const since = () => clock.currTimer - start;
  const record = { isWon: false, conversions: 0, rescues: 0, firstFallMs: null as number | null };
  const heard = { record, restore: () => {} };
  const { instance: events } = EventMgr;
  // The result is passed to the story's screen, so `openUI` is replaced to read it.
  const showScreen = UIMgr.openUI;
  heard.restore = () => void (UIMgr.openUI = showScreen);
  UIMgr.openUI = ((entry: ViewEntry, data?: { win?: boolean }) => {
    if (entry === UIConfig.CGView) record.isWon = data?.win ?? false;
    else return showScreen(entry as typeof UIConfig.GameView, data as undefined);
    return undefined;
  }) as typeof UIMgr.openUI;
  events.on(EventName.RoleFallDown, heard, () => (record.firstFallMs ??= since()));
  events.on(EventName.RoleTreat, heard, () => void record.rescues++);
  events.on(EventName.RoleBecomePuppet, heard, () => void record.conversions++);
  // Ends the match at the player's death, because nobody is there to press the button for that.
  events.on(EventName.RoleDead, heard, (who: BaseRoleEntity) => void (who.isMainRole && timer.callLater(heard, () => match.onGameEnd(false))));
  return heard;
}

function tally(match: GameManager) {
  const hiders = match.playerCampEntities;
  const sum = (field: 'collapseNum' | 'rescueNum' | 'crystalNum' | 'beDamageNum') => hiders.reduce((total, { gameInfo }) => total + gameInfo[field], 0);
  return {
    hunter: match.bossMonsterEntities[0]?.roleData.cfg.id ?? 0,
    hiders: hiders.map(({ roleData, stateSystem }) => ({ role: roleData.cfg.id, isOut: stateSystem.isClear })),
    blows: match.monsterCampEntities.reduce((total, { gameInfo }) => total + gameInfo.hitNum, 0),
    falls: sum('collapseNum'),
    rescuesBegun: sum('rescueNum'),
    crystals: match.machines.filter(crystal => crystal.ismachine && crystal.isbroken).length,
    quarters: sum('crystalNum'),
  };
}
