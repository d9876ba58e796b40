import type { Updatable } from '../world/entity/GameSystemMgr.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import type { HudPart } from '../world/state/HudPart.ts';
import { controlsOf, NOTHING, type Control, type Controls } from './controls.ts';
import type { Deed } from './deeds/Deed.ts';

/** The HUD operations that show the controls that aren't deeds. */
const PARTS: Partial<Record<Control, HudPart>> = {
  joystick: 'showRocker',
  buffs: 'showBuffBox',
  crystal: 'showControlMachineView',
  struggle: 'showStrugleView',
};

/** Enables and disables the input behind the controls. */
interface ControlSwitches {
  addRockerControl(): void;
  removeRockerControl(): void;
  startCheckObj(): void;
  stopCheckObj(): void;
  watchGate(isOn: boolean): void;
}

const START: Partial<Record<Control, (switches: ControlSwitches, isOn: boolean) => void>> = {
  joystick: (switches, isOn) => (isOn ? switches.addRockerControl() : switches.removeRockerControl()),
  offers: (switches, isOn) => (isOn ? switches.startCheckObj() : switches.stopCheckObj()),
  gate: (switches, isOn) => switches.watchGate(isOn),
};

/**
 * Enables and disables the player's controls, in each frame after all figures have moved. No other code may show or
 * hide a control: `Hands` only acts when the state changes, so the other call would stay in effect until then.
 */
export class Hands implements Updatable {
  private held: Controls = NOTHING;
  private readonly shown = new Set<Deed>();
  private isSneaking: boolean | null = null;

  constructor(
    private readonly match: MatchState,
    private readonly switches: ControlSwitches,
    private readonly deeds: readonly Deed[],
  ) {
    for (const deed of deeds) deed.bind(which => this.press(deed, which));
  }

  update(): void {
    this.hold(controlsOf(this.match));
    const { keyBoardInput, gameViewMgr: hud } = this.match;
    if (this.isSneaking !== keyBoardInput.click_SneakBtn) hud.setSneakTxt((this.isSneaking = keyBoardInput.click_SneakBtn));
  }

  /** Called when the match is over. */
  end(): void {
    this.hold(NOTHING);
  }

  /** Performs an action. Checks again whether it's allowed, because buttons are only updated once per frame. */
  private press(deed: Deed, which: unknown): boolean {
    return controlsOf(this.match).has(deed.control) && deed.do(which) === true;
  }

  private hold(controls: Controls): void {
    const before = this.held;
    this.held = controls;
    if (controls !== before) {
      this.match.gameViewMgr.showBtnBox(controls.size > 0);
      // First hides the old controls, to make room for the new ones.
      for (const control of before) if (!controls.has(control)) this.tell(control, false);
      for (const control of controls) if (!before.has(control)) this.tell(control, true);
    }
    this.showDeeds();
  }

  private tell(control: Control, isOn: boolean): void {
    START[control]?.(this.switches, isOn);
    const part = PARTS[control];
    if (part) this.match.gameViewMgr[part](isOn);
  }

  /** All offers share one place on the screen, so only the first possible one is shown. */
  private showDeeds(): void {
    let isTaken = false;
    for (const deed of this.deeds) {
      const isInReach = deed.control === 'offers';
      const isShown: boolean = this.held.has(deed.control) && !(isInReach && isTaken) && deed.isPossible();
      isTaken ||= isInReach && isShown;
      if (isShown) deed.refresh();
      if (isShown === this.shown.has(deed)) continue;
      if (isShown) this.shown.add(deed);
      else this.shown.delete(deed);
      deed.show(isShown);
    }
  }
}
