import { timer } from '../../engine/time/timer.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { LTween } from '../../shell/tween/LTween.ts';
import { TweenEffects } from '../../shell/tween/TweenEffects.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { operations } from '../operations.ts';
import { bindTap } from './answerPress.ts';

const SHINE_AGAIN_MS = 2000;

/** Lets a button grow and shrink to attract attention, or stops that. */
function breathe(button: Node2D, isOn: boolean, scale: number): void {
  LTween.clearAll(button);
  button.scale(scale);
  if (isOn) TweenEffects.breatheTween(button);
}

export const actionButtonOperations = operations(({ mgr, view }) => {
  const { hide_btn, exhide_btn, install_btn, treat_btn, pick_btn } = view;
  const [hideScale, pickScale] = [hide_btn.scaleX, pick_btn.scaleX];
  const showAgain = () => {
    exhide_btn.showBtn(false);
    exhide_btn.showBtn(true);
  };
  return {
    showBtnBox: isShown => void (view.btnBox.visible = isShown),
    showSneakBtn(isShown) {
      if (!mgr.isPattern(PatternType.Guide)) view.sneak_box.visible = isShown;
    },
    setSneakTxt: isSneaking => void (view.sneak_img.skin = isSneaking ? 'gameiii/game_squat_down.png' : 'gameiii/game_stand.png'),
    setSneakBtnClick: (tap, owner) => bindTap(view.sneak_btn, tap, owner),
    showHideBtn: isShown => hide_btn.showBtn(isShown),
    setHideBtnClick: (tap, owner) => hide_btn.bindClick(tap, owner),
    resetHideBtn: () => hide_btn.resetBtnState(),
    breathHideBtn: isOn => breathe(hide_btn, isOn, hideScale),
    showExHideBtn: isShown => exhide_btn.showBtn(isShown),
    setExHideBtnClick: (tap, owner) => exhide_btn.bindClick(tap, owner),
    setExitBtnStrongEffect(isOn) {
      timer.clear(exhide_btn, showAgain);
      exhide_btn.showBtn(false);
      if (!isOn) return;
      showAgain();
      timer.loop(SHINE_AGAIN_MS, exhide_btn, showAgain);
    },
    showInstallBtn: isShown => install_btn.showBtn(isShown),
    setInstallBtnClick: (tap, owner, args) => install_btn.bindClick(tap, owner, args),
    setCheckBtnClick: (tap, owner, args) => install_btn.bindClick(tap, owner, args),
    resetInstallBtn: () => install_btn.resetBtnState(),
    showTreatBtn: isShown => treat_btn.showBtn(isShown),
    setTreatBtnClick: (tap, owner) => treat_btn.bindClick(tap, owner),
    showPickBtn: isShown => pick_btn.showBtn(isShown),
    setPickBtnClick: (tap, owner) => pick_btn.bindClick(tap, owner),
    resetPickBtn: () => pick_btn.resetBtnState(),
    breathPickBtn: isOn => breathe(pick_btn, isOn, pickScale),
  };
});
