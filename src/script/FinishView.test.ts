import { expect, it, vi } from 'vitest';
import { pictures } from '../engine/assets/pictures.ts';
import { hitNode } from '../engine/stage/hitNode.ts';
import { stage } from '../engine/stage/stage.ts';
import { freshEngine } from '../engine/testing.ts';
import { shrinkToFit } from '../shell/pages/StageSize.ts';
import { FinishViewUI } from '../ui/view/FinishViewUI.ts';

it('on a tablet, the whole button under the results can be pressed', async () => {
  freshEngine();
  stage.setDisplay(1024, 768);
  await pictures.enableAtlases('fileconfig.json');
  const view = stage.addChild(new FinishViewUI());
  view.width = stage.width;
  shrinkToFit(view.contentRoot);
  const { resume_btn: button } = view;
  button.mouseEnabled = true;
  await vi.waitUntil(() => button.width > 0);
  const hits = [5, button.width - 5].map(x => hitNode(stage, button.localToGlobal({ x, y: button.height / 2 })) === button);
  expect(hits).toEqual([true, true]);
});
