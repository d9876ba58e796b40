import type { Updatable } from '../world/entity/GameSystemMgr.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import type { HudPart } from '../world/state/showParts.ts';
import { controlsOf, NOTHING, type Control, type Controls } from './controls.ts';

/** What shows each control. What is in reach has buttons of its own, which the checks show. */
const PARTS: Partial<Record<Control, HudPart>> = {
  joystick: 'showRocker',
  buffs: 'showBuffBox',
  bag: 'showPropBox',
  sneak: 'showSneakBtn',
  sprint: 'showSkillBtn',
  ownSkill: 'showroleSelfSkillBtn',
  wayOut: 'showExHideBtn',
  crystal: 'showControlMachineView',
  struggle: 'showStrugleView',
  strike: 'showAttkBtn',
  skill: 'showSkillBtn',
  call: 'showCallBtn',
  convert: 'showTransferBtn',
};

/** What works behind the controls. */
interface Works {
  addRockerControl(): void;
  removeRockerControl(): void;
  startCheckObj(): void;
  stopCheckObj(): void;
  watchGate(isOn: boolean): void;
}

const START: Partial<Record<Control, (works: Works, isOn: boolean) => void>> = {
  joystick: (works, isOn) => (isOn ? works.addRockerControl() : works.removeRockerControl()),
  offers: (works, isOn) => (isOn ? works.startCheckObj() : works.stopCheckObj()),
  gate: (works, isOn) => works.watchGate(isOn),
};

/**
 * Gives the player what he can do, and takes it away: each frame, after everybody has moved. Nobody else shows or hides a
 * control. Only changes are told, so a foreign call would stand until his state changes.
 */
export class Hands implements Updatable {
  private held: Controls = NOTHING;
  private isSneaking: boolean | null = null;

  constructor(
    private readonly match: MatchState,
    private readonly works: Works,
  ) {}

  update(): void {
    this.hold(controlsOf(this.match));
    const { keyBoardInput, gameViewMgr: hud } = this.match;
    if (this.isSneaking !== keyBoardInput.click_SneakBtn) hud.setSneakTxt((this.isSneaking = keyBoardInput.click_SneakBtn));
  }

  /** The match is over. */
  end(): void {
    this.hold(NOTHING);
  }

  private hold(controls: Controls): void {
    const before = this.held;
    if (controls === before) return;
    this.held = controls;
    this.match.gameViewMgr.showBtnBox(controls.size > 0);
    // What goes makes room first.
    for (const control of before) if (!controls.has(control)) this.tell(control, false);
    for (const control of controls) if (!before.has(control)) this.tell(control, true);
  }

  private tell(control: Control, isOn: boolean): void {
    START[control]?.(this.works, isOn);
    const part = PARTS[control];
    if (part) this.match.gameViewMgr[part](isOn);
  }
}
