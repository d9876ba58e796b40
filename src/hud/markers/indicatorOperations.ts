import { timer } from '../../engine/time/timer.ts';
import { operations } from '../operations.ts';

export const indicatorOperations = operations(({ view }) => {
  const { TipIconView, RoleindicationView, PerceiveView, imgTips, labTips } = view;
  const setTipsTimer = () => void (imgTips.visible = false);
  const setTips = (isShown: boolean, text: string) => {
    if (!isShown && text && text !== labTips.text) return;
    timer.clear(imgTips, setTipsTimer);
    imgTips.visible = isShown;
    if (text) labTips.text = text;
  };
  return {
    updateIndicationPos: (index, self, target, isShown) => view.indicationView.updataPos(index, self, target, isShown),
    updateFallIndicationPos: (index, self, target, isShown) => view.FallBossindicationView.updataPos(index, self, target, isShown),
    initTipIconinHide: () => TipIconView.initPattinHide(),
    setTipIconAlphainHide: (_isOn, self, monster, isShown) => TipIconView.updataPosInHide(monster._index, self, monster, isShown),
    showRoleIndicationView: isShown => void (RoleindicationView.visible = isShown),
    showRoleIndicationTip: (isSeen, isHeard) => RoleindicationView.showRoleIndicationTip(isSeen, isHeard),
    showPerceivePar: isShown => PerceiveView.showPar(isShown),
    showPerceiveVision: isShown => PerceiveView.showVision(isShown),
    showPerceiveAudio: isShown => PerceiveView.showAudio(isShown),
    setTips,
    setTipsLimitTime(isShown, text, ms = 1000) {
      setTips(isShown, text);
      if (isShown) timer.once(ms, imgTips, setTipsTimer);
    },
    setTipsTimer,
  };
});
