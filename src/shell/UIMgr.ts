import { classes } from '../engine/core/classes.ts';
import { inputLock } from '../engine/core/inputLock.ts';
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
import { relativeWidth, shrinkToFit, StageSize } from './pages/StageSize.ts';
import { isTipShown, showTips, showTipsDown } from './pages/tips.ts';
import { TweenTo } from './pages/TweenTo.ts';
import { dropPageAni, initDarkCutPageAni, playPageAni } from './pages/wipes.ts';
import { LTween } from './tween/LTween.ts';
import type { UIBaseView } from './UIBaseView.ts';
import type { Screens, ViewEntry } from './UIConfig.ts';

const SCALE_MS = 300;
const BLUR = 7.5;
const MASK_MARGIN = 10;

/** A screen on the stack. Some screens name their content frame, which shrinks on narrow displays. */
type Screen = UIBaseView & { contentRoot?: Node2D };

/** The class behind an entry, as far as the compiler knows it. */
type ScreenOf<E extends ViewEntry> = E['class'] extends keyof Screens ? Screens[E['class']] & UIBaseView : UIBaseView;

/** What a screen is told when it's opened. One that doesn't say wants nothing. */
type Told<E extends ViewEntry> = E['class'] extends keyof Screens
  ? Screens[E['class']] extends { dataSource: infer Data }
    ? unknown extends Data
      ? undefined
      : Data
    : undefined
  : unknown;

/** The stack of open screens, and the effects that lie above them all. */
export class UIMgr {
  /** Bottom first; the last one is on top. */
  static readonly _uiArray: Screen[] = [];
  /** Those that are just being opened. One that closes itself meanwhile is taken out, and goes once it's open. */
  private static readonly waking = new Set<Screen>();
  static _zOrder = FIRST_SCREEN_Z;
  static readonly _tZOrder = TOP_Z;
  /** A button shines that no screen has bound. */
  static _lastbuttontime = false;
  /** Tells whether the player is still in the tutorial; the profile answers once it's there. */
  static isNovice: () => boolean = () => true;
  private static _maskBg?: Image;
  /** The stage's width when the open screens last took theirs from it. */
  private static fittedWidth = 0;
  private static readonly ads = new HostAds(() => UIMgr.topUI()?.$uiConfig, () => UIMgr.isNovice());

  static readonly initPageAni = initPageAni;
  static readonly playDarkPageAni = playDarkPageAni;
  static readonly initDarkCutPageAni = initDarkCutPageAni;
  static readonly playPageAni = playPageAni;
  static readonly dropPageAni = dropPageAni;
  static readonly showTips = showTips;
  static readonly isTipShown = isTipShown;
  static readonly showTipsDown = showTipsDown;
  static readonly TweenTo = TweenTo;
  static readonly ButtonSaoGuangAni = ButtonSaoGuangAni;

  /** Opens a screen above the others. An open one stays as it is, and nothing comes back. */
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
    // The screen wakes inside this call and still finds the earlier one on top.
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
      // What the closing screen opens isn't uncovered by it.
      const top = UIMgr.topUI();
      UIMgr.onUIClose(screen);
      if (wasTop) timer.frameOnce(2, UIMgr, UIMgr.checkTop, [top], false);
    } else {
      for (const waking of UIMgr.waking) if (waking.$uiConfig === entry) UIMgr.waking.delete(waking);
    }
    UIMgr.ads.refresh();
  }

  /** Closes every screen but one. */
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

  /** Leaves only this screen, opened when it wasn't. */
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

  /** Blurs the screen on top, for a popup that is about to lie over it. */
  static addBlurfliter(entry: ViewEntry): void {
    const top = UIMgr.topUI();
    if (UIMgr._uiArray.length >= 2 && top?.$uiConfig === entry) top.filters = [new BlurFilter(BLUR)];
  }

  static removeBlurfliter(): void {
    for (const screen of UIMgr._uiArray) screen.filters = null;
  }

  /** Phones change the window's shape whenever the browser's bars come and go. */
  private static fitStage(): void {
    const share = Math.min(1, relativeWidth());
    for (const screen of UIMgr._uiArray) {
      if (screen.width === UIMgr.fittedWidth) {
        screen.width = stage.width;
        // Some grow, or are a button as a whole: their own point is their middle.
        screen.x = screen.pivotX;
      }
      screen.contentRoot?.scale(share, share);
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
    UIMgr.showMaskBg(screen);
    inputLock.lock(screen);
    LTween.get(screen)
      .to({ scaleX: 1, scaleY: 1 }, SCALE_MS, LTween.turnEase(Ease.backOut))
      .call(() => {
        UIMgr.hideMaskBg();
        inputLock.unlock(screen);
      });
  }

  private static hideTween(screen: Screen): void {
    UIMgr.showMaskBg(screen);
    inputLock.lock(screen);
    LTween.get(screen)
      .to({ scaleX: 0, scaleY: 0 }, SCALE_MS, LTween.turnEase(Ease.backIn))
      .call(() => {
        UIMgr.hideMaskBg();
        inputLock.unlock(screen);
        UIMgr.destroyUI(screen);
      });
  }

  private static checkMask(screen: Screen): void {
    if (screen.$uiConfig?.mask) UIMgr.showMaskBg(screen);
    else UIMgr.hideMaskBg();
  }

  private static showMaskBg(screen: Screen): void {
    const mask = (UIMgr._maskBg ??= UIMgr.makeMaskBg());
    mask.zOrder = screen.zOrder;
    // Counted among the screen's neighbours, it would end up above it.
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

