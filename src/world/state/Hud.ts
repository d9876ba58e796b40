import type { BaseRoleEntity } from '../entity/BaseRoleEntity.ts';
import type { BasePropEntity } from '../objects/BasePropEntity.ts';
import type { PatternType } from './PatternType.ts';

declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    GameViewMgr: Hud;
  }
}

/** Called on its owner when a button is tapped. */
type Tap = (this: unknown) => void;
/** Returning true starts the button's cool-down. */
type Use = () => boolean | void;

interface ActionButtons {
  /** The box that holds all skill buttons. */
  showBtnBox(isShown: boolean): void;
  showSneakBtn(isShown: boolean): void;
  setSneakTxt(isSneaking: boolean): void;
  setSneakBtnClick(tap: Tap, owner: object): void;
  showHideBtn(isShown: boolean): void;
  setHideBtnClick(tap: Tap, owner: object): void;
  resetHideBtn(): void;
  breathHideBtn(isOn: boolean): void;
  showExHideBtn(isShown: boolean): void;
  setExHideBtnClick(tap: Tap, owner: object): void;
  /** Makes the exit button of a hide point pulse. */
  setExitBtnStrongEffect(isOn: boolean): void;
  showInstallBtn(isShown: boolean): void;
  setInstallBtnClick(tap: Tap, owner: object, args?: readonly unknown[]): void;
  setCheckBtnClick(tap: Tap, owner: object, args?: readonly unknown[]): void;
  resetInstallBtn(): void;
  showTreatBtn(isShown: boolean): void;
  setTreatBtnClick(tap: Tap, owner: object): void;
  showPickBtn(isShown: boolean): void;
  setPickBtnClick(tap: Tap, owner: object): void;
  resetPickBtn(): void;
  breathPickBtn(isOn: boolean): void;
}

interface SkillButtons {
  showAttkBtn(isShown: boolean): void;
  setAttkBtnClick(use: Use, coolMs: number): void;
  /** Called when the button is tapped during its cool-down. */
  setAttkBtnCoolTimeClick(tap: () => void): void;
  showCallBtn(isShown: boolean): void;
  setCallBtnClick(use: Use, coolMs: number): void;
  showTransferBtn(isShown: boolean): void;
  setTransferBtnClick(use: Use, coolMs: number): void;
  showTractionBtn(isShown: boolean): void;
  setTractionBtnClick(use: Use, coolMs: number): void;
  showSkillBtn(isShown: boolean): void;
  setSkillIcon(url: string): void;
  setSkillBtnClick(use: Use, coolMs?: number): void;
  setSkillBtnCoolTimeClick(tap: () => void): void;
  SetStopSkill(isOn: boolean): void;
  setskillBtnSkin(type: PatternType): void;
  showroleSelfSkillBtn(isShown: boolean): void;
  setroleSelfSkillBtnClick(use: Use, coolMs: number): void;
  setroleSelfSkillIcon(url: string): void;
}

interface Boxes {
  setPropGridNum(count: number): void;
  updatePropBox(props: readonly (BasePropEntity | null)[]): void;
  showPropBox(isShown: boolean): void;
  showPropBoxWithAni(isShown: boolean, ms?: number): void;
  /** Masks all slots. Masked slots ignore taps. */
  showPropBtnAllMask(isOn: boolean): void;
  /** `tap` gets the number of the slot, 0 to 2. */
  setPropBtnClick(tap: (slot: number) => void): void;
  playPropBtnMaskAni(slot: number, ms?: number): void;
  showBuffBox(isShown: boolean): void;
  showBuffBoxWithAni(isShown: boolean, ms?: number): void;
  /** Slots count from 1. */
  setBuffIcon(slot: number, url: string): void;
  /** The elapsed share of a buff's time, 0 to 1; −1: no sweep. */
  setBuffMaskPro(slot: number, share: number): void;
  setBuffIconNum(count: number): void;
  showJewelBox(isShown: boolean): void;
  showJewelBoxWithAni(isShown: boolean, ms?: number): void;
  setJewelImg(index: number, isOn: boolean): void;
  /** The change of a crystal's fill, and the new fill, of 1000. */
  setCrystalPro(delta: number, fill: number): void;
  showMsgBox(isShown: boolean): void;
}

interface Heads {
  showHeadContainer(isShown: boolean): void;
  showHeadContainerWidthAni(isShown: boolean): void;
  initHeadIcons(hiders: readonly BaseRoleEntity[]): void;
  showBossHeadIcon(isShown: boolean): void;
  showBossHeadIconWithAni(isShown: boolean, ms?: number): void;
  setBossHeadIcon(url: string): void;
  setBossbossname(name: string): void;
  /** The minion that a boss may summon, and the seconds for which it stays. */
  setAddMonstIcon(skinId: number, seconds: number, value?: number, scale?: number): void;
  /** A boss's aggro against the player: the total, the parts of each sense, and the maximum. */
  showHatred(id: number, total: number, hearing: number, vision: number, attribute: number, machine: number, max: number): void;
}

interface Indicators {
  updateIndicationPos(index: number, self: BaseRoleEntity, target: BaseRoleEntity, isShown: boolean): void;
  updateFallIndicationPos(index: number, self: BaseRoleEntity, target: BaseRoleEntity, isShown: boolean): void;
  initTipIconinHide(hiders: readonly BaseRoleEntity[]): void;
  setTipIconAlphainHide(isOn: boolean, self: BaseRoleEntity, monster: BaseRoleEntity, isShown: boolean, extra?: unknown): void;
  showRoleIndicationView(isShown: boolean): void;
  /** Shows whether a hunter sees or hears the player. */
  showRoleIndicationTip(isSeen: boolean, isHeard: boolean): void;
  showPerceivePar(isShown: boolean): void;
  showPerceiveVision(isShown: boolean): void;
  showPerceiveAudio(isShown: boolean): void;
  /** Shows a message, or hides it. With a text, only that one is hidden, not a newer message. */
  setTips(isShown: boolean, text: string): void;
  setTipsLimitTime(isShown: boolean, text: string, ms?: number): void;
  setTipsTimer(): void;
}

interface Overlays {
  /** The red veil that warns of danger. The player's own state may override it. */
  showRedScreenEffect(isOn: boolean): void;
  showRedScreenEffectOnce(): void;
  showGrayScreenEffect(isOn: boolean): void;
  showGameFailView(isShown: boolean): void;
  setGameFailBtnClick(tap: Tap, owner: object): void;
  playStartGameTimeAni(startFrame?: number): void;
  showStartGameTimeAni(isShown: boolean): void;
  /** Shows a black screen that fades out. */
  playBlackMask(): void;
  /** Whether the player has held their breath too long. The danger veil is then blue instead of red. */
  isHidePunish: boolean;
}

interface MiniGames {
  showControlMachineView(isShown: boolean): void;
  /** `done` is called with `data` when the player leaves the crystal. */
  setControlMachineFinishEvent(done: (data: unknown) => void, entity: BaseRoleEntity, data: unknown): void;
  /** Only shows or hides the panel; the game in it isn't started or ended. */
  showGamePuzzle(isShown: boolean): void;
  setGamePuzzleAlpha(): void;
  /** The panel in which the player struggles against conversion. */
  showStrugleView(isShown: boolean): void;
  setStrugleClickEvent(tap: Tap, owner: object): void;
  setStrugleFinishEvent(tap: Tap, owner: object): void;
}

interface Joystick {
  /** Hiding it ends the current touch. If a finger already rests there when it's shown, it steers at once. */
  showRocker(isShown: boolean): void;
  addRockerControl(call: (angle: number, strength: number) => void): void;
  removeRockerControl(): void;
  setRockerSkin(type: PatternType): void;
  playRockerMoveAni(isOn: boolean): void;
  /** Calls back once, at the next press on the joystick. */
  addRockerOnceMoveEvent(call: (first: number) => void): void;
  /** Calls back once, at the next press on the area that turns the camera. */
  addCameraOnceMoveEvent(call: (second: number) => void): void;
}

/** What the tutorial shows over the match. Hint boxes and animations go by number. */
interface GuideOverlay {
  showGuideView(isShown: boolean): void;
  showGuideBg(isShown: boolean): void;
  /** Resolves when the story has been read or skipped. */
  showGuideTxtBoard(): Promise<void>;
  hideGuideTxtBoard(): void;
  showGuideTxtSkipBtn(isShown: boolean): void;
  setGuideSkipClickEvent(tap: Tap, owner: object): void;
  showGuideTxt(box: number, isShown: boolean): void;
  getGuideTxtVisible(box: number): boolean;
  breathGuideTxt(box: number, isOn: boolean): void;
  showGuideTxtByTime(box: number, ms: number): void;
  hideAllGuideTxt(): void;
  playGuideAni(animation: number, isOn: boolean, isLooping?: boolean): void;
  playGuideCustomAni(finger: number, isOn: boolean, isLooping?: boolean): void;
  showGuideLine(isShown: boolean): void;
  drawGuideLine(x1: number, y1: number, x2: number, y2: number, colour: string, width?: number): void;
}

/** Only visible with the developers' flags. */
interface DeveloperOverlay {
  showGuaBtn(isShown: boolean): void;
  setGuideLineBtnClick(tap: () => void): void;
  setgetAllAIClick(tap: () => void): void;
  setChangeClick(tap: () => void): void;
  setAddSpeedClick(tap: () => void): void;
  setSprintClick(tap: () => void): void;
  setaiPauseClick(tap: (hider: number, isPaused: boolean) => void): void;
  setBossaiPauseClick(tap: (isPaused: boolean) => void): void;
  setreviveHpClick(tap: () => void): void;
  showAction(text: string): void;
  showCurMachineState(text: string, index: number, colour: string): void;
  showPreDis(text: string): void;
  showTranTarget(text: string): void;
  showFallTarget(text: string): void;
  showHatred2(id: number, total: number, hearing: number, vision: number, attribute: number, machine: number, max: number): void;
  /** The lifetime of a summoned minion in seconds: the total, and what has passed. */
  showMonsterSurvivalTime(total: number, gone: number): void;
  /** Kind 1 is a robot's time, the others belong to buffs. */
  showSkillDebug(isShown: boolean, kind: number, ...values: (number | string)[]): void;
  showLine2(isShown: boolean, index: number): void;
  drawLine2(x1: number, y1: number, x2: number, y2: number, colour: string, width: number | undefined, index: number): void;
  setNull1(index: number): void;
  showLine3(isShown: boolean): void;
  drawLine3(x1: number, y1: number, x2: number, y2: number, colour: string, width?: number): void;
}

/** Everything that figures, skills, maps and patterns may ask of the HUD. Implemented by `GameViewMgr`. */
export interface Hud
  extends ActionButtons, SkillButtons, Boxes, Heads, Indicators, Overlays, MiniGames, Joystick, GuideOverlay, DeveloperOverlay {
  /** Restores the state before a match. */
  hideAll(): void;
  setTopUIByPattern(type: PatternType): void;
}
