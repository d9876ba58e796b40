import type { Constructor } from '../engine/core/classes.ts';
import { BuffBox } from './boxes/BuffBox.ts';
import { PropBox } from './boxes/PropBox.ts';
import { PropSlot } from './boxes/PropSlot.ts';
import { contextButtons } from './buttons/contextButtons.ts';
import { AttkBtn, CallBtn, roleSelfSkill, SkillBtn, TractionBtn, TransferBtn } from './buttons/skillButtons.ts';
import { GamePuzzles } from './crystal/GamePuzzles.ts';
import { GameToolView } from './developer/GameToolView.ts';
import { GameMsgBox } from './feed/GameMsgBox.ts';
import { GameView } from './GameView.ts';
import { GuideView } from './guide/GuideView.ts';
import { CircleHeadIconContainer, CircleHeadIconContainerCatcher } from './heads/CircleHeadIconContainer.ts';
import { FallBossindicationView } from './markers/FallBossindicationView.ts';
import { indicationView } from './markers/indicationView.ts';
import { PerceiveView } from './markers/PerceiveView.ts';
import { RoleindicationView } from './markers/RoleindicationView.ts';
import { TipIconindicationView } from './markers/TipIconindicationView.ts';
import { FailGameView } from './masks/FailGameView.ts';
// Imported for its side effect: it registers the effects that layouts name.
import './masks/masksUI.ts';
import { Rocker } from './Rocker.ts';
import { StrugleView } from './struggle/StrugleView.ts';

const items = { GameToolView, indicationView, FallBossindicationView, RoleindicationView, PerceiveView };
const components = {
  Rocker,
  ...contextButtons,
  AttkBtn, CallBtn, SkillBtn, TractionBtn, TransferBtn, roleSelfSkill,
  PropBox, PropSlot, BuffBox,
  CircleHeadIconContainer, CircleHeadIconContainerCatcher,
  TipIconindicationView,
  GameMsgBox, GamePuzzles, StrugleView, FailGameView,
};

/** The HUD's screen and its widgets, by the paths under which layouts name them. */
export const hudWidgets: Record<string, Constructor> = {
  'script/GameView': GameView,
  'script/GuideView': GuideView,
  ...inFolder('item', items),
  ...inFolder('component', components),
};

function inFolder(folder: string, widgets: Record<string, Constructor>): Record<string, Constructor> {
  return Object.fromEntries(Object.entries(widgets).map(([name, widget]) => [`script/${folder}/${name}`, widget]));
}
