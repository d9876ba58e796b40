import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN } from '../../shell/layouts/colours.ts';
import { board, centred, onBoard, sheet } from './lobbyParts.ts';

/** Tells the player that something is missing, and where to get it. */
export const itemPathTipViewUI = defineLayout(UIBaseView, 'ui.item.itemPathTipViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/item/itemPathTipView' },
  child: [
    { type: 'Box', props: { width: 3000, height: 750, centerX: 0, bgColor: '#0d0c0c', alpha: 0.6, mouseEnabled: true } },
    {
      type: 'Image',
      props: { var: 'noneTips', ...board(868, 419), ...centred, mouseEnabled: true },
      child: [
        { type: 'Image', props: { skin: 'commercializeIV/tishi_head.png', y: -26, centerX: 0 } },
        {
          type: 'Image',
          props: { var: 'box1', ...sheet(718, 275), centerX: 0, centerY: 14 },
          child: [
            { type: 'Label', props: { var: 'itemdesc', x: 66, y: 38, width: 587, bold: true, fontSize: 20, color: BROWN, wordWrap: true } },
            {
              type: 'List',
              props: { var: 'pathList', x: 66, y: 96, width: 587, height: 150, repeatX: 1, repeatY: 2, spaceY: 25, vScrollBarSkin: '', elasticEnabled: true },
              child: [
                {
                  type: 'Box',
                  props: { renderType: 'render', width: 587, height: 47 },
                  child: [
                    { type: 'Image', props: { name: 'itemBg', skin: 'commercializeIV/warehouse_tab_floor.png', sizeGrid: '16,20,16,20', left: 0, right: 0, top: 0, bottom: 0 } },
                    { type: 'Label', props: { name: 'itemName', fontSize: 22, ...onBoard, centerX: 0, centerY: 0 } },
                  ],
                },
              ],
            },
          ],
        },
        { type: 'Image', props: { var: 'no', skin: 'commercializeIV/notice_close.png', right: -14, top: -14 } },
      ],
    },
  ],
});
