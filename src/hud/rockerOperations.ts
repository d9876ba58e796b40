import { UIEvent } from '../engine/ui/UIEvent.ts';
import { PatternType } from '../world/state/PatternType.ts';
import { operations } from './operations.ts';

export const rockerOperations = operations(({ view }) => ({
  showRocker: isShown => view.rocker.show(isShown),
  addRockerControl: call => view.rocker.addControl(call),
  removeRockerControl: () => view.rocker.removeControl(),
  playRockerMoveAni: isOn => view.rocker.playMoveAni(isOn),
  addRockerOnceMoveEvent: call => void view.rocker.once(UIEvent.DOWN, call, call, [1]),
  addCameraOnceMoveEvent: call => void view.touchBox.once(UIEvent.DOWN, call, call, [2]),
  setRockerSkin(type) {
    const isBoss = type === PatternType.CatcherIII;
    view.rocker.roker.skin = isBoss ? 'gameiii/game_rocker_floor_boss.png' : 'gameiii/game_rocker_floor.png';
    view.rocker.roker_p.skin = isBoss ? 'gameiii/game_rocker_boss.png' : 'gameiii/game_prop_box.png';
  },
}));
