import { GameConst } from '../../shell/GameConst.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { hatredLines } from '../developer/hatredLines.ts';
import { operations } from '../operations.ts';

export const headOperations = operations(({ mgr, view }) => {
  const row = () => (mgr.isPattern(PatternType.CatcherIII) ? view.headIconContainerCatcher : view.headIconContainer);
  const segments = [view.hatred1, view.hatred2, view.hatred3, view.hatred4, view.hatred5];
  const showBoss = (isShown: boolean) => void (view.bossHeadIcon.visible = isShown);
  return {
    showHeadContainer: isShown => void (row().visible = isShown),
    showHeadContainerWidthAni(isShown) {
      if (isShown) row().showAni();
      else row().visible = false;
    },
    initHeadIcons: hiders => row().init(hiders),
    showBossHeadIcon: showBoss,
    showBossHeadIconWithAni: showBoss,
    setBossHeadIcon: url => void (view.bossIcon.skin = url),
    setBossbossname: name => void (view.bossname.text = name),
    setAddMonstIcon(skinId, seconds) {
      GameConst.isshow = false;
      view.addMonst(skinId, seconds);
    },
    showHatred(id, total, hearing, vision, attribute, machine, max) {
      if (view.boss_hatred.visible) view.boss_hatred.text = hatredLines(id, total, hearing, vision, attribute, machine);
      const ratio = total / max;
      segments.forEach((segment, i) => {
        const isLit = i === 0 ? ratio > 0 : ratio >= i / segments.length;
        segment.skin = isLit ? 'gameiii/game_floor_5.png' : 'gameiii/game_floor_6.png';
      });
    },
  };
});
