import { operations } from '../operations.ts';
import { playEffect, stopEffect } from '../playEffect.ts';

const RED = 'gameiii/game_zhe_hong.png';
/** The mask for a player who runs out of breath in a hide point. */
const COLD = 'gameiii/game_zhe_qing.png';
const ORANGE = 'gameiii/game_zhe_cheng.png';

export const overlayOperations = operations(hud => {
  const { mgr, view, veil } = hud;
  const { gameStartNumAni, mask_black, box_fail } = view;
  const showPulse = (isOn: boolean, hasSound: boolean) => {
    const isInDanger = mgr.roleEntity?.bttree.database.getDataByName('DangerousStateVisible') ?? isOn;
    if (isInDanger) veil.pulse(hud.isHidePunish ? COLD : RED, hasSound);
    else veil.hide();
  };
  return {
    showRedScreenEffect: isOn => showPulse(isOn, true),
    showRedScreenEffectOnce: () => veil.stand(ORANGE),
    showGrayScreenEffect: isOn => showPulse(isOn, false),
    showGameFailView: isShown => box_fail.showBtn(isShown),
    setGameFailBtnClick: (tap, owner) => box_fail.bindClick(tap, owner),
    playStartGameTimeAni: startFrame => playEffect(gameStartNumAni, startFrame),
    showStartGameTimeAni(isShown) {
      if (isShown) gameStartNumAni.visible = true;
      else stopEffect(gameStartNumAni);
    },
    playBlackMask() {
      mask_black.visible = true;
      mask_black.ani1.play();
    },
  };
});
