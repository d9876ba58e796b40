import { classes } from '../engine/core/classes.ts';
import { inputLock } from '../engine/core/inputLock.ts';
import type { WidgetClasses } from '../engine/layout/LayoutRecord.ts';
import { stage } from '../engine/stage/stage.ts';
import { Ease } from '../engine/time/ease.ts';
import { timer } from '../engine/time/timer.ts';
import { BlurFilter } from '../engine/ui/BlurFilter.ts';
import { Image } from '../engine/ui/Image.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { UIEvent, type PointerEvent2D } from '../engine/ui/UIEvent.ts';
import { View } from '../engine/ui/View.ts';
import { HostAds } from './pages/HostAds.ts';
import { ButtonSaoGuangAni } from './pages/buttonShine.ts';
import { centreAnchors } from './pages/clicks.ts';
import { FIRST_SCREEN_Z, TOP_Z } from './pages/layers.ts';
import { initPageAni, playDarkPageAni } from './pages/pageMask.ts';
import { shrinkToFit, StageSize } from './pages/StageSize.ts';
import { hideTips, showTips, showTipsDown } from './pages/tips.ts';
import { TweenTo } from './pages/TweenTo.ts';
import { dropPageAni, initDarkCutPageAni, playPageAni } from './pages/wipes.ts';
import { LTween } from './tween/LTween.ts';
import type { UIBaseView } from './UIBaseView.ts';
import type { ViewEntry } from './UIConfig.ts';

const SCALE_MS = 300;
const BLUR = 7.5;
const MASK_MARGIN = 10;

/** An open screen. `contentRoot` is the part that shrinks on narrow displays, if the screen names one. */
type Screen = UIBaseView & { contentRoot?: Node2D };

/** The type of the screen that an entry opens. */
type ScreenOf<E extends ViewEntry> = E['class'] extends keyof WidgetClasses ? WidgetClasses[E['class']] & UIBaseView : UIBaseView;

/** The type of the data for opening a screen: its `dataSource`, or nothing if it doesn't declare one. */
type Told<E extends ViewEntry> = E['class'] extends keyof WidgetClasses
  ? WidgetClasses[E['class']] extends { dataSource: infer Data }
    ? unknown extends Data
      ? undefined
      : Data
    : undefined
  : unknown;

/** Manages the stack of open screens, and the effects above all of them. */
export class UIMgr {
  /** From bottom to top. */
  static readonly _uiArray: Screen[] = [];
  /**
   * Screens whose `openUI` is still running. If such a screen closes itself, it's removed from here and destroyed at the
   * end of `openUI`.
   */
  private static readonly waking = new Set<Screen>();
  static _zOrder = FIRST_SCREEN_Z;
  static readonly _tZOrder = TOP_Z;
  /** Whether the light is running over a button that doesn't belong to a screen. */
  static _lastbuttontime = false;
  /** Whether the player is still in the tutorial. Replaced once the profile has been loaded. */
  static isNovice: () => boolean = () => true;
  private static _maskBg?: Image;
  /** The stage's width when the screens were last fitted to it. */
  private static fittedWidth = 0;
  private static readonly ads = new HostAds(() => UIMgr.topUI()?.$uiConfig, () => UIMgr.isNovice());

  static readonly initPageAni = initPageAni;
  static readonly playDarkPageAni = playDarkPageAni;
  static readonly initDarkCutPageAni = initDarkCutPageAni;
  static readonly playPageAni = playPageAni;
  static readonly dropPageAni = dropPageAni;
  static readonly showTipsDown = showTipsDown;
  static readonly hideTips = hideTips;
  static readonly TweenTo = TweenTo;
  static readonly ButtonSaoGuangAni = ButtonSaoGuangAni;

  /** Shows a short message where it doesn't cover anything important of the top screen. */
  static showTips(text: string, holdMs?: number): void {
    showTips(text, holdMs, UIMgr.topUI()?.$uiConfig?.tipsRise);
  }

  /** Opens a screen on top of the others. Returns undefined if it's already open. */
  static openUI<E extends ViewEntry>(entry: E | undefined, data?: Told<E>, visible?: boolean): ScreenOf<E> | undefined {
    if (!entry || UIMgr.findUI(entry)) return undefined;
    const ScreenClass = classes.find<Screen>(entry.class);
    if (!ScreenClass || !(ScreenClass.prototype instanceof View)) {
      console.error('openUI error', entry);
      return undefined;
    }
    const screen = new ScreenClass();
    const previous = UIMgr.topUI();
    if (data) screen.dataSource = data;
    screen.zOrder = UIMgr._zOrder++;
    screen.visible = visible !== false;
    screen.$uiConfig = entry;
    screen.$leave = () => UIMgr.closeUI(entry);
    if (screen.width === StageSize.width) screen.width = stage.width;
    // The screen's `onAwake` runs during `addChild`. `topUI` still returns the previous screen then.
    UIMgr.waking.add(screen);
    stage.addChild(screen);
    UIMgr._uiArray.push(screen);
    UIMgr.ads.refresh();
    UIMgr.checkMask(screen);
    previous?.onHide();
    if (entry.tween) UIMgr.showTween(screen);
    shrinkToFit(screen.contentRoot);
    UIMgr.fittedWidth = stage.width;
    stage.on(UIEvent.RESIZE, UIMgr, UIMgr.fitStage);
    if (!UIMgr.waking.delete(screen)) {
      UIMgr.closeUI(entry);
      return undefined;
    }
    return screen as UIBaseView as ScreenOf<E>;
  }

  static closeUI(entry: ViewEntry | undefined): void {
    const screen = UIMgr.findUI(entry);
    if (screen) {
      const wasTop = screen === UIMgr.topUI();
      UIMgr._uiArray.splice(UIMgr._uiArray.indexOf(screen), 1);
      // Remember the new top now: a screen that the closing one opens later mustn't be told that it was uncovered.
      const top = UIMgr.topUI();
      UIMgr.onUIClose(screen);
      if (wasTop) timer.frameOnce(2, UIMgr, () => UIMgr.checkTop(top));
    } else {
      for (const waking of UIMgr.waking) if (waking.$uiConfig === entry) UIMgr.waking.delete(waking);
    }
    UIMgr.ads.refresh();
  }

  /** Closes all screens except one. */
  static closeUIWithoutAny(kept: ViewEntry | undefined): void {
    if (!kept) return;
    for (const screen of UIMgr._uiArray.toReversed()) if (screen.$uiConfig !== kept) UIMgr.closeUI(screen.$uiConfig);
  }

  static findUI<E extends ViewEntry>(entry: E | undefined): ScreenOf<E> | null {
    return (UIMgr._uiArray.findLast(screen => screen.$uiConfig === entry) as UIBaseView as ScreenOf<E> | undefined) ?? null;
  }

  static topUI(): Screen | undefined {
    return UIMgr._uiArray.at(-1);
  }

  static setTop(entry: ViewEntry): void {
    const screen = UIMgr.findUI(entry);
    if (!screen) return;
    UIMgr._uiArray.push(...UIMgr._uiArray.splice(UIMgr._uiArray.indexOf(screen), 1));
    screen.visible = true;
    screen.zOrder = UIMgr._zOrder++;
    UIMgr.checkTop(screen);
  }

  static updateUI<E extends ViewEntry>(entry: E, data?: Told<E>): void {
    if (UIMgr.findUI(entry)) UIMgr.setTop(entry);
    else UIMgr.openUI(entry, data);
  }

  /** Closes all screens except this one, and opens it if necessary. */
  static toUI<E extends ViewEntry>(entry: E, data?: Told<E>): ScreenOf<E> | undefined {
    const kept = UIMgr.findUI(entry);
    for (const screen of UIMgr._uiArray.splice(0).reverse()) if (screen !== (kept as UIBaseView | null)) UIMgr.onUIClose(screen);
    if (!kept) return UIMgr.openUI(entry, data);
    UIMgr._uiArray.push(kept as UIBaseView);
    if (data !== undefined) kept.dataSource = data;
    UIMgr.checkTop(kept);
    return kept;
  }

  static setVisible<E extends ViewEntry>(entry: E, visible: boolean): ScreenOf<E> | null {
    const screen = UIMgr.findUI(entry);
    if (screen) screen.visible = visible;
    return screen;
  }

  /** Blurs the top screen before a popup opens above it. */
  static addBlurfliter(entry: ViewEntry): void {
    const top = UIMgr.topUI();
    if (UIMgr._uiArray.length >= 2 && top?.$uiConfig === entry) top.filters = [new BlurFilter(BLUR)];
  }

  static removeBlurfliter(): void {
    for (const screen of UIMgr._uiArray) screen.filters = null;
  }

  /** Fits all screens to the window. On phones its size changes whenever the browser's toolbars appear or disappear. */
  private static fitStage(): void {
    for (const screen of UIMgr._uiArray) {
      if (screen.width === UIMgr.fittedWidth) {
        screen.width = stage.width;
        // Some screens have their pivot in the middle instead of the corner.
        screen.x = screen.pivotX;
      }
      shrinkToFit(screen.contentRoot);
    }
    UIMgr.fittedWidth = stage.width;
  }

  private static checkTop(screen: Screen | undefined): void {
    if (!screen || screen !== UIMgr.topUI()) return;
    UIMgr.checkMask(screen);
    screen.onShow();
  }

  private static onUIClose(screen: Screen): void {
    if (screen.$uiConfig?.tween) UIMgr.hideTween(screen);
    else UIMgr.destroyUI(screen);
  }

  private static destroyUI(screen: Screen): void {
    for (const animation of screen.animations) animation.clear();
    screen.animations.length = 0;
    timer.clearAll(screen);
    screen.removeSelf();
    screen.close();
    LTween.clearAll(screen);
    screen.destroy(true);
  }

  private static showTween(screen: Screen): void {
    centreAnchors(screen);
    screen.scale(0, 0);
    UIMgr.scaleTo(screen, 1, Ease.backOut);
  }

  private static hideTween(screen: Screen): void {
    UIMgr.scaleTo(screen, 0, Ease.backIn, () => UIMgr.destroyUI(screen));
  }

  /** Scales a screen gradually, above the dark background. Meanwhile all input is locked. */
  private static scaleTo(screen: Screen, scale: number, ease: Ease, done?: () => void): void {
    UIMgr.showMaskBg(screen);
    inputLock.lock(screen);
    LTween.get(screen)
      .to({ scaleX: scale, scaleY: scale }, SCALE_MS, LTween.turnEase(ease))
      .call(() => {
        UIMgr.hideMaskBg();
        inputLock.unlock(screen);
        done?.();
      });
  }

  private static checkMask(screen: Screen): void {
    if (screen.$uiConfig?.mask) UIMgr.showMaskBg(screen);
    else UIMgr.hideMaskBg();
  }

  private static showMaskBg(screen: Screen): void {
    const mask = (UIMgr._maskBg ??= UIMgr.makeMaskBg());
    mask.zOrder = screen.zOrder;
    // The mask must be removed first: as long as it's counted among the children, the new index would put it above the
    // screen.
    mask.removeSelf();
    stage.addChildAt(mask, stage.getChildIndex(screen));
  }

  private static hideMaskBg(): void {
    UIMgr._maskBg?.removeSelf();
  }

  private static makeMaskBg(): Image {
    const mask = new Image();
    mask.skin = 'game/blank.png';
    mask.sizeGrid = '2,2,2,2';
    mask.left = mask.right = mask.top = mask.bottom = -MASK_MARGIN;
    mask.alpha = 0.7;
    mask.mouseEnabled = true;
    mask.on(UIEvent.DOWN, mask, (event: PointerEvent2D) => event.stopPropagation());
    return mask;
  }
}

