import type { Updatable } from '../world/entity/GameSystemMgr.ts';
import type { MatchState } from '../world/state/MatchState.ts';
import type { HudPart } from '../world/state/HudPart.ts';
import { controlsOf, NOTHING, type Control, type Controls } from './controls.ts';
import type { Deed } from './deeds/Deed.ts';

/** What shows a control that is no deed. */
const PARTS: Partial<Record<Control, HudPart>> = {
  joystick: 'showRocker',
  buffs: 'showBuffBox',
  crystal: 'showControlMachineView',
  struggle: 'showStrugleView',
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
  private readonly shown = new Set<Deed>();
  private isSneaking: boolean | null = null;

  constructor(
    private readonly match: MatchState,
    private readonly works: Works,
    private readonly deeds: readonly Deed[],
  ) {
    for (const deed of deeds) deed.bind(which => this.press(deed, which));
  }

  update(): void {
    this.hold(controlsOf(this.match));
    const { keyBoardInput, gameViewMgr: hud } = this.match;
    if (this.isSneaking !== keyBoardInput.click_SneakBtn) hud.setSneakTxt((this.isSneaking = keyBoardInput.click_SneakBtn));
  }

  /** The match is over. */
  end(): void {
    this.hold(NOTHING);
  }

  /** Buttons follow once a frame, and taps may come before. */
  private press(deed: Deed, which: unknown): boolean {
    return controlsOf(this.match).has(deed.control) && deed.do(which) === true;
  }

  private hold(controls: Controls): void {
    const before = this.held;
    this.held = controls;
    if (controls !== before) {
      this.match.gameViewMgr.showBtnBox(controls.size > 0);
      // What goes makes room first.
      for (const control of before) if (!controls.has(control)) this.tell(control, false);
      for (const control of controls) if (!before.has(control)) this.tell(control, true);
    }
    this.showDeeds();
  }

  private tell(control: Control, isOn: boolean): void {
    START[control]?.(this.works, isOn);
    const part = PARTS[control];
    if (part) this.match.gameViewMgr[part](isOn);
  }

  /** What is in reach has one place for all: the first that is possible gets it. */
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
