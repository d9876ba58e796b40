import { Ease } from '../../engine/time/ease.ts';
import { tween } from '../../engine/time/tween.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import { UserData } from '../../services/UserData.ts';
import { FULL } from '../../world/objects/BaseMachineEntity.ts';
import { operations } from '../operations.ts';

const BAR_WIDTH = 185;
const BAR_MS = 2000;

function show(box: Node2D, isShown: boolean): void {
  tween.clearAll(box);
  box.alpha = 1;
  box.visible = isShown;
}

function fade(box: Node2D, isShown: boolean, ms: number): void {
  if (!isShown && !box.visible) return;
  show(box, true);
  if (isShown) box.alpha = 0;
  tween.to(box, { alpha: isShown ? 1 : 0 }, ms, { onEnd: () => (box.visible = isShown) });
}

export const boxOperations = operations(({ view }) => {
  const { propBox, buffBox } = view;
  return {
    setPropGridNum: count => propBox.setNum(count),
    updatePropBox: props => propBox.updateIcon(props),
    showPropBox(isShown) {
      show(propBox, isShown);
      if (isShown) propBox.updateIcon_ItemAppear();
    },
    showPropBoxWithAni(isShown, ms = 1000) {
      fade(propBox, isShown, ms);
      if (isShown) propBox.updateIcon_ItemAppear();
    },
    showPropBtnAllMask: isOn => propBox.showAllMask(isOn),
    setPropBtnClick: tap => propBox.setPropBtnClick(tap),
    playPropBtnMaskAni: (slot, ms) => propBox.playMaskAni(slot, ms),
    showBuffBox: isShown => show(buffBox, isShown),
    showBuffBoxWithAni: (isShown, ms = 1000) => fade(buffBox, isShown, ms),
    setBuffIcon: (slot, url) => buffBox.setBuffIcon(slot, url),
    setBuffMaskPro: (slot, share) => buffBox.setBuffMaskPro(slot, share),
    setBuffIconNum: count => buffBox.setBuffIconNum(count),
    showJewelBox: isShown => void (view.jewelBox.visible = isShown),
    // Nothing to do: the bar appears without an animation, and doesn't show single crystals.
    showJewelBoxWithAni: () => {},
    setJewelImg: () => {},
    setCrystalPro(delta, fill) {
      const user = UserData.instance;
      // `fill` may be below empty or above full after a try. That part doesn't count.
      const spill = Math.min(0, fill) + Math.max(0, fill - FULL);
      user.CrystalNum = Math.min(user.MaxCrystal, Math.max(0, user.CrystalNum + delta - spill));
      tween.clearAll(view.crystalpro);
      tween.to(view.crystalpro, { width: (BAR_WIDTH * user.CrystalNum) / user.MaxCrystal }, BAR_MS, { ease: Ease.bounceIn });
    },
    showMsgBox: isShown => void (view.msgbox.visible = isShown),
  };
});
