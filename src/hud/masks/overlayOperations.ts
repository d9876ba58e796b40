import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { operations } from '../operations.ts';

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
  const showStartGameTimeAni = (isShown: boolean) => {
    gameStartNumAni.visible = isShown;
    if (isShown) return;
    gameStartNumAni.ani1.offAll();
    gameStartNumAni.ani1.stop();
  };
  return {
    showRedScreenEffect: isOn => showPulse(isOn, true),
    showRedScreenEffectOnce: () => veil.stand(ORANGE),
    showGrayScreenEffect: isOn => showPulse(isOn, false),
    showGameFailView: isShown => box_fail.showBtn(isShown),
    setGameFailBtnClick: (tap, owner) => box_fail.bindClick(tap, owner),
    playStartGameTimeAni(startFrame = 0) {
      const { ani1 } = gameStartNumAni;
      gameStartNumAni.visible = true;
      ani1.offAll();
      ani1.once(UIEvent.COMPLETE, gameStartNumAni, () => (gameStartNumAni.visible = false));
      ani1.play(startFrame);
    },
    showStartGameTimeAni,
    playBlackMask() {
      mask_black.visible = true;
      mask_black.ani1.play();
    },
  };
});
