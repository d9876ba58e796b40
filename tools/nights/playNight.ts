import { engine } from '../../src/engine/Engine.ts';
import { breathe } from '../../src/engine/time/breathe.ts';
import { clock } from '../../src/engine/time/clock.ts';
import { FRAME_MS } from '../../src/engine/time/frames.ts';
import { UIEvent } from '../../src/engine/ui/UIEvent.ts';
import { NightPlayer } from '../../src/dev/NightPlayer.ts';
import { startMatch } from '../../src/dev/playMatch.ts';
import { visibleHints } from '../../src/dev/visibleHints.ts';
import { MapId } from '../../src/services/config/MapId.ts';
import { UserData } from '../../src/services/UserData.ts';
import { EventMgr } from '../../src/shell/events/EventMgr.ts';
import { EventName } from '../../src/shell/events/EventName.ts';
import { UIConfig } from '../../src/shell/UIConfig.ts';
import { UIMgr } from '../../src/shell/UIMgr.ts';
import { listenToConsole } from '../matches/troubles.ts';

const LONGEST_MS = 30 * 60_000;
/** Frames for looking at the rewards and closing them. */
const AT_HOME_FRAMES = 900;
const TAP_FRAMES = 30;
const HEROES = [100202, 100402, 100102, 100502];
const REWARD = [30101, 30104, 30201];

/** The buttons at which hints point. */
const HINTED_BUTTONS: Record<number, 'hide_btn' | 'propBox' | 'skill_btn'> = { 9: 'hide_btn', 17: 'propBox', 18: 'skill_btn' };

export interface NightRecord {
  seed: number;
  whims: number;
  isHome: boolean;
  /** Whether the player has got the reward exactly once, and isn't new any more. */
  hasReward: boolean;
  seconds: number;
  blows: number;
  /** When each hint was first seen, in seconds. */
  told: Record<number, number>;
  /** Moments with several hints at once. */
  crowded: string[];
  /** Hints that pointed at a button while it was hidden. */
  unusable: number[];
  /** The last hints, if the player never got home. */
  stuckAt: number[];
  troubles: string[];
}

/** Plays the whole tutorial, up to the rewards at home. */
export async function playNight(seed: number, whims: number): Promise<NightRecord> {
  const record: NightRecord = { seed, whims, isHome: false, hasReward: false, seconds: 0, blows: 0, told: {}, crowded: [], unusable: [], stuckAt: [], troubles: [] };
  const restoreConsole = listenToConsole(record.troubles);
  const skin = HEROES[seed % HEROES.length]!;
  beNew();
  const match = await startMatch({ seed, mapId: MapId.Tutorial, skin });
  const player = new NightPlayer(match, whims);
  const start = clock.currTimer;
  EventMgr.instance.on(EventName.BossHit, record, () => void record.blows++);
  while (!UIMgr.findUI(UIConfig.IndexView) && clock.currTimer - start < LONGEST_MS) {
    player.act();
    await frame();
    record.stuckAt = visibleHints(match);
    const texts = [...record.stuckAt, ...(match.gameViewMgr.view.imgTips.visible ? ['tip'] : [])];
    if (texts.length > 1 && !record.crowded.includes(texts.join())) record.crowded.push(texts.join());
    for (const box of record.stuckAt) {
      record.told[box] ??= Math.round((clock.currTimer - start) / 1000);
      const button = HINTED_BUTTONS[box];
      if (button && !match.gameViewMgr.view[button].visible && !record.unusable.includes(box)) record.unusable.push(box);
    }
  }
  record.seconds = Math.round((clock.currTimer - start) / 1000);
  for (let i = 0; i < AT_HOME_FRAMES; i++) {
    if (i % TAP_FRAMES === 0) closePopup();
    await frame();
  }
  record.isHome = UIMgr.topUI()?.$uiConfig === UIConfig.IndexView;
  record.hasReward = ownsReward(skin);
  EventMgr.instance.offAllCaller(record);
  UIMgr.closeUIWithoutAny(UIConfig.GameView);
  restoreConsole();
  return record;
}

async function frame(): Promise<void> {
  engine.step(FRAME_MS, false);
  await breathe();
}

function beNew(): void {
  const user = UserData.instance;
  for (const id of REWARD) user.reduceProp(id, user.getPropNum(id));
  user.roleSkins = [];
  user.isnoviciate = true;
}

function ownsReward(skin: number): boolean {
  const user = UserData.instance;
  return !user.isnoviciate && user.roleSkins.length === 1 && user.hasSkin(skin) && REWARD.every(id => user.getPropNum(id) === 1);
}

/** Closes a popup by an event, because without pictures its button has no size and can't be tapped. */
function closePopup(): void {
  const popup = UIMgr.findUI(UIConfig.GetRoleView) ?? UIMgr.findUI(UIConfig.GetRewardView);
  if (popup?.sure_btn.visible) popup.sure_btn.event(UIEvent.DOWN);
}
