import { timer } from '../../engine/time/timer.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import type { MemoryState } from '../../world/state/MemoryState.ts';
import { operations } from '../operations.ts';

const CLEAR_MS = 1500;

export const miniGameOperations = operations(({ mgr, view }) => {
  const { gamePuzzleView, strugleView } = view;
  return {
    showControlMachineView: isShown => gamePuzzleView.showView(isShown),
    setControlMachineFinishEvent: (done, entity, record) => gamePuzzleView.bindFinishEvent(done, entity, record as MemoryState<BaseMachineEntity>),
    showGamePuzzle: isShown => void (gamePuzzleView.visible = isShown),
    setGamePuzzleAlpha() {
      gamePuzzleView.contentview.alpha = 0;
      timer.once(CLEAR_MS, gamePuzzleView.contentview, () => (gamePuzzleView.contentview.alpha = 1));
    },
    showStrugleView(isShown) {
      // The sneak button is at the position where the player has to tap now. It's shown again after the rescue.
      if (isShown && !strugleView.visible) view.sneak_box.visible = false;
      strugleView.showView(isShown, mgr.roleEntity);
    },
    setStrugleClickEvent: (tap, owner) => strugleView.bindClick(tap, owner),
    // Nothing to do: a struggle can't be won, and ends only when a teammate helps.
    setStrugleFinishEvent: () => {},
  };
});
