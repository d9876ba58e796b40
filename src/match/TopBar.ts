import type { Updatable } from '../world/entity/GameSystemMgr.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import type { HudPart } from '../world/state/HudPart.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import { PatternType } from '../world/state/PatternType.ts';

const bar = (...parts: HudPart[]): ReadonlySet<HudPart> => new Set(parts);

const NO_BAR = bar();
const FEED = bar('showMsgBox');
const ALONE = bar('showMsgBox', 'showHeadContainerWidthAni', 'showJewelBox');
const HIDES = bar(...ALONE, 'showBossHeadIcon', 'showRoleIndicationView');
const HUNTS = bar(...ALONE, 'showBossHeadIcon', 'showPerceivePar');
const LEARNS = bar('showBossHeadIcon');

/**
 * The parts that are visible now. The first line whose condition is true applies. Equal results are the same set, so
 * that changes can be found by comparison.
 */
function topBarOf(match: MatchState): ReadonlySet<HudPart> {
  const { curPhase, night, roleEntity: player } = match;
  if (curPhase.value !== GamePhase.InGame || player?.stateSystem.isClear) return NO_BAR;
  if (night.shots.has('story') || night.shots.has('gate')) return NO_BAR;
  if (match.isPattern(PatternType.Guide)) return LEARNS;
  if (night.shots.has('opening')) return FEED;
  if (!night.isHunterIn) return ALONE;
  return match.isPattern(PatternType.CatcherIII) ? HUNTS : HIDES;
}

/** Shows and hides the parts of the HUD that tell the state of the match. No other code may do that. */
export class TopBar implements Updatable {
  private shown = NO_BAR;
  private haveHeadsCome = false;

  constructor(private readonly match: MatchState) {}

  update(): void {
    this.show(topBarOf(this.match));
  }

  /** Called when the match is over. */
  end(): void {
    this.show(NO_BAR);
  }

  private show(parts: ReadonlySet<HudPart>): void {
    const before = this.shown;
    if (parts === before) return;
    this.shown = parts;
    const { gameViewMgr: hud } = this.match;
    for (const part of before) if (!parts.has(part)) hud[part](false);
    for (const part of parts) if (!before.has(part)) hud[this.wayOf(part)](true);
  }

  /**
   * The operation that shows a part. At the start of the match the heads appear one after another, and after a cutscene
   * all at once.
   */
  private wayOf(part: HudPart): HudPart {
    if (part !== 'showHeadContainerWidthAni') return part;
    if (this.haveHeadsCome) return 'showHeadContainer';
    this.haveHeadsCome = true;
    return part;
  }
}
