import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { cross, dimmer, inTheMiddle, onBoard } from '../item/lobbyParts.ts';

/** Shows how many chips the player has for the skin of the day, and how many it costs. */
const chipPopup = <const Script extends string>(runtime: Script) =>
  ({
    type: 'UIBaseView',
    props: { width: 1334, height: 750, runtime },
    child: [
      dimmer(0.65),
      {
        type: 'Box',
        props: { var: 'contentView', ...inTheMiddle },
        child: [
          {
            type: 'Image',
            props: { skin: 'commercializeIV/oil_floor.png', centerX: 0, centerY: 0 },
            child: [
              {
                type: 'Image',
                props: { skin: 'commercializeIV/vs_floor_2.png', x: 62, y: 92, width: 196, height: 244, sizeGrid: '20,20,20,20' },
                child: [
                  { type: 'Image', props: { var: 'peopreIcon', width: 170, height: 214, centerX: 0, centerY: 0 } },
                  { type: 'Image', props: { skin: 'commercializeIV/change_head_floor_gai_1.png', sizeGrid: '30,30,30,30', left: -4, right: -4, top: -4, bottom: -4 } },
                ],
              },
              { type: 'Image', props: { var: 'constellation', width: 130, height: 130, x: 430, y: 66 } },
              {
                type: 'Image',
                props: { skin: 'commercializeIV/task_jindu_2.png', sizeGrid: '8,12,8,12', x: 341, y: 222, width: 308, height: 26 },
                child: [{ type: 'Image', props: { var: 'pro', skin: 'commercializeIV/task_jindu_1.png', sizeGrid: '5,8,5,8', x: 4, y: 4, width: 0, height: 18 } }],
              },
              { type: 'Image', props: { var: 'piecesIcon', width: 128, height: 128, ...middle, x: 444, y: 286, scaleX: 0.4, scaleY: 0.4 } },
              { type: 'Label', props: { var: 'num', ...onBoard, x: 478, y: 270, fontSize: 28 } },
              { type: 'Image', props: { var: 'back_btn', ...cross } },
            ],
          },
        ],
      },
    ],
  }) as const;

export const DrawGetSuipianUI = defineLayout(UIBaseView, 'ui.view.DrawGetSuipianUI', chipPopup('script/DrawGetSuiPian'));
export const DrawContinueViewUI = defineLayout(UIBaseView, 'ui.view.DrawContinueViewUI', chipPopup('script/DrawContinueView'));
