import { timer } from '../../engine/time/timer.ts';
import type { Label } from '../../engine/ui/Label.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { operations } from '../operations.ts';
import { drawLine } from './drawLine.ts';
import { hatredLines } from './hatredLines.ts';
import { skillReadout } from './skillReadout.ts';

/** Kinds of readouts that disappear after `LASTING_MS`. */
const LASTING_KINDS = [7, 12];
const LASTING_MS = 2000;
const RED = '#ff0400';

export const developerOperations = operations(({ mgr, view }) => {
  const { gameToolView: tools, showBox, guideLine, guide_p, line0 } = view;
  const lines = [view.guideLine1, view.guideLine2, view.guideLine3, view.guideLine4];
  const marks = [view.guide_p1, view.guide_p2, view.guide_p3, view.guide_p4];
  const machineLabels = view.machineStates.children as readonly Label[];
  const readouts = showBox.children as readonly Label[];
  const showReadouts = (isShown: boolean) => {
    showBox.visible = isShown;
    if (!isShown) for (const label of readouts) label.text = '';
  };
  /** Writes to a label only while it's visible, to save the work. */
  const tell = (label: Label, text: () => string) => {
    if (label.visible) label.text = text();
  };
  const showLine2 = (isShown: boolean, index: number) => {
    const [line, mark] = [lines[index - 1], marks[index - 1]];
    if (line && mark) line.visible = mark.visible = isShown;
  };
  return {
    showGuaBtn(isShown) {
      tools.visible = isShown;
      if (mgr.isPattern(PatternType.CatcherIII)) tools.showSelfonCatch(isShown);
      else tools.showSelfonhide(isShown);
    },
    setGuideLineBtnClick: tap => void (tools.callbacks.RadioClick = tap),
    setgetAllAIClick: tap => void (tools.callbacks.GetClick = tap),
    setChangeClick: tap => void (tools.callbacks.changes = tap),
    setAddSpeedClick: tap => void (tools.callbacks.AddSpeed = tap),
    setSprintClick: tap => void (tools.callbacks.SprintClick = tap),
    setaiPauseClick: tap => void (tools.callbacks.aiPauseClick = tap),
    setBossaiPauseClick: tap => void (tools.callbacks.BossaiPauseClick = tap),
    setreviveHpClick: tap => void (tools.callbacks.reviveHpClick = tap),
    showAction: text => void (view.curAction.text = text),
    showCurMachineState(text, index, color) {
      const label = machineLabels[index];
      if (label) Object.assign(label, { text, color });
    },
    showPreDis: text => void (view.disWithBoss.text = text),
    showTranTarget: text => void (view.transTargets.text = text),
    showFallTarget: text => void (view.fallTargets.text = text),
    showHatred2: (id, total, hearing, vision, attribute, machine) => tell(view.monster_hatred, () => hatredLines(id, total, hearing, vision, attribute, machine)),
    showMonsterSurvivalTime: (total, gone) => tell(view.monster_survivalTime, () => `小怪存活时间:${total}\n计时:${gone}\n`),
    showSkillDebug(isShown, kind, ...values) {
      if (!isShown && LASTING_KINDS.includes(kind)) timer.once(LASTING_MS, showBox, showReadouts, [false]);
      else showReadouts(isShown);
      for (const [end, text] of Object.entries(skillReadout(kind, values))) {
        const label = readouts.find(({ name }) => name === `showText${end}`);
        if (label) label.text = text;
      }
    },
    showLine2,
    drawLine2(x1, y1, x2, y2, colour, width, index) {
      const [line, mark] = [lines[index - 1], marks[index - 1]];
      if (line && mark) drawLine(line, mark, [x1, y1, x2, y2], colour, width);
    },
    setNull1: index => showLine2(false, index),
    showLine3: isShown => void (line0.visible = guideLine.visible = guide_p.visible = isShown),
    drawLine3(x1, y1, x2, y2, _colour, width = 2) {
      drawLine(guideLine, guide_p, [x1, y1, x2 - 20, y2 - 100], RED, width);
      line0.graphics.clear().drawRect(guide_p.x - 10, guide_p.y, 50, 100, null, RED, width);
    },
  };
});
