import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { dimmer, inTheMiddle, onBoard } from '../item/lobbyParts.ts';

const preview = <const Name extends string>(name: Name) => ({ type: 'Image', props: { var: name, width: 138, height: 138, visible: false } }) as const;

/** The choice of a portrait. Each owned skin brings one. */
export const HeadIconViewUI = defineLayout(UIBaseView, 'ui.view.HeadIconViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/HeadIconView' },
  child: [
    dimmer(0.7),
    {
      type: 'Box',
      props: { var: 'contentView', ...inTheMiddle },
      child: [
        {
          type: 'Image',
          props: { skin: 'commercializeiii/change_head_floor.png', centerX: 0, centerY: 0 },
          child: [
            {
              type: 'Box',
              props: { var: 'headIcon', x: 112, y: 120, width: 170, height: 170 },
              child: [
                {
                  type: 'Box',
                  props: { x: 16, y: 16, width: 138, height: 138 },
                  child: [preview('headIcon0'), preview('headIcon1'), { type: 'Circle', props: { renderType: 'mask', x: 69, y: 69, radius: 69, fillColor: '#ffffff' } }],
                },
                { type: 'Image', props: { skin: 'commercializeiii/head_floor_jindu.png', alpha: 0.25 } },
                { type: 'Image', props: { skin: 'commercializeiii/head_floor_jindu.png' }, child: [{ type: 'Sprite', props: { var: 'proMask', renderType: 'mask', x: 85, y: 85, rotation: -270 } }] },
                { type: 'Image', props: { skin: 'commercializeiii/head_floor_1.png', x: 58, y: 134 }, child: [{ type: 'Label', props: { var: 'playerLevel', text: '0', ...onBoard, width: 54, height: 52, fontSize: 24, bold: true, align: 'center', valign: 'middle' } }] },
              ],
            },
            { type: 'Image', props: { var: 'use_btn', skin: 'commercializeiii/change_head_button_1.png', x: 112, y: 372 } },
            {
              type: 'List',
              props: { var: 'list', x: 392, y: 82, width: 484, height: 371, repeatX: 3, spaceX: 10, spaceY: 10, vScrollBarSkin: '', elasticEnabled: true },
              child: [
                {
                  type: 'Box',
                  props: { renderType: 'render', width: 152, height: 152 },
                  child: [
                    { type: 'Image', props: { name: 'floor', skin: 'commercializeIV/change_head_floor_gai_2.png' } },
                    { type: 'Image', props: { name: 'headIcon', x: 12, y: 12, width: 128, height: 128 } },
                    { type: 'Image', props: { name: 'checkIcon', skin: 'commercializeIV/change_head_floor_gai_1.png', visible: false } },
                  ],
                },
              ],
            },
            { type: 'Image', props: { var: 'close_btn', skin: 'commercializeiii/ty_close.png', right: -16, top: -16 } },
          ],
        },
      ],
    },
  ],
});
