import { UserData } from '../services/UserData.ts';
import { GamePhase } from '../world/state/GamePhase.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import { PatternType } from '../world/state/PatternType.ts';

/**
 * Things that the player can do. `offers`: actions with something nearby, each with its own button. `gate`: opening the
 * gate at the grail, and escaping.
 */
export type Control =
  | 'joystick' | 'offers' | 'gate' | 'buffs' | 'bag' | 'sneak' | 'sprint' | 'ownSkill' | 'leaveHiding' | 'crystal' | 'struggle'
  | 'strike' | 'skill' | 'call' | 'convert';
export type Controls = ReadonlySet<Control>;

const set = (...controls: Control[]): Controls => new Set(controls);

export const NOTHING = set();
const HELD = set('joystick', 'gate', 'struggle');
const DOWN = set('joystick', 'gate');
const BUSY = set('buffs');
const HIDDEN = set('buffs', 'leaveHiding');
const AT_CRYSTAL = set('buffs', 'crystal');
const HELPLESS = set('buffs', 'bag');
const ALONE = set('buffs', 'joystick', 'offers', 'gate');
const SNEAKS = set('buffs', 'joystick', 'offers', 'gate', 'sneak');
const FREE = set('buffs', 'joystick', 'offers', 'gate', 'sneak', 'bag', 'sprint', 'ownSkill');

const HUNTS = set('joystick', 'offers', 'strike', 'skill', 'call', 'convert', 'buffs');

const LEARNS_TO_HIDE = set('leaveHiding');
const LEARNS_TO_FILL = set('crystal');
const LEARNS_TO_WALK = set('joystick');
const DAZED = set('offers', 'gate', 'bag');
const LOOKS_ABOUT = set('joystick', 'offers', 'gate');
const FLEES = set('joystick', 'offers', 'gate', 'bag');
const SPRINTS = set('joystick', 'offers', 'gate', 'bag', 'sprint');

/**
 * What the player can do now. In each table the first line whose condition is true applies, so a new state must be
 * above all lines that it overrides. Equal results are the same set, so that changes can be found by comparison.
 */
export function controlsOf(match: MatchState): Controls {
  const { roleEntity: player, curPhase, night } = match;
  if (!player || curPhase.value !== GamePhase.InGame || player.stateSystem.isClear) return NOTHING;
  if (night.shots.size > 0) return NOTHING;
  if (match.isPattern(PatternType.CatcherIII)) return night.isHunterIn ? HUNTS : NOTHING;
  // Hiders are out by now. Hunters can walk until the screen is black. The page mask already blocks their buttons.
  if (night.isDecided) return NOTHING;
  return match.isPattern(PatternType.Guide) ? controlsOfNovice(match) : controlsOfHider(match);
}

function controlsOfHider({ roleEntity, keyBoardInput, night }: MatchState): Controls {
  const { stateSystem: state, attrSystem, bttree: { database } } = roleEntity!;
  if (state.isDead) return NOTHING;
  if (state.isAbsorb) return HELD;
  if (state.isFall) return DOWN;
  if (database.getDataByName('ExTargetHidePoint')) return BUSY;
  if (state.isHide) return HIDDEN;
  if (database.getDataByName('TargetHidePoint')) return BUSY;
  if (state.isControlMachine) return AT_CRYSTAL;
  if (state.isBeControl) return HELPLESS;
  if (attrSystem.forcedClip) return BUSY;
  if (!night.isHunterIn) return ALONE;
  if (keyBoardInput.click_SneakBtn) return SNEAKS;
  return FREE;
}

/** In the tutorial the player can only do what has already been explained. */
function controlsOfNovice({ roleEntity, night }: MatchState): Controls {
  const { stateSystem: state, bttree: { database } } = roleEntity!;
  if (database.getDataByName('ExTargetHidePoint')) return NOTHING;
  if (state.isHide) return LEARNS_TO_HIDE;
  if (database.getDataByName('TargetHidePoint')) return NOTHING;
  if (state.isControlMachine) return LEARNS_TO_FILL;
  if (!UserData.instance.isstand) return DAZED;
  if (!night.hasCrystals) return LEARNS_TO_WALK;
  if (!night.isHunterIn) return LOOKS_ABOUT;
  if (!night.hasSprint) return FLEES;
  return SPRINTS;
}
