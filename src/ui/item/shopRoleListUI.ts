import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { onBoard } from './lobbyParts.ts';

/** A row of character cards. */
export const shopRoleListUI = defineLayout(UIBaseView, 'ui.item.shopRoleListUI', {
  type: 'UIBaseView',
  props: { width: 1064, height: 600, runtime: 'script/item/ShopList', mouseThrough: true },
  child: [
    {
      type: 'List',
      props: { var: 'itemList', left: 0, right: 0, height: 600, repeatY: 1, spaceX: 35, hScrollBarSkin: '', elasticEnabled: true, selectEnable: true },
      child: [
        {
          type: 'Box',
          props: { renderType: 'render', width: 236, height: 483 },
          child: [
            { type: 'Image', props: { name: 'itembg', skin: 'skinIconiii/card_blue.png', anchorX: 0.5, x: 118 } },
            { type: 'Image', props: { name: 'itemSkin', y: 16, centerX: 0 } },
            { type: 'Image', props: { name: 'itemname', y: 320, centerX: 0 } },
            { type: 'Image', props: { name: 'Limit', skin: 'commercializeiii/role_exemption.png', x: 6, y: 6, visible: false }, child: [{ type: 'Label', props: { text: '限定', x: 6, y: 18, width: 50, fontSize: 18, color: '#fff1c9', rotation: -45, align: 'center' } }] },
            { type: 'Label', props: { name: 'roleName', visible: false } },
            { type: 'Label', props: { name: 'skinName', visible: false } },
            { type: 'Box', props: { name: 'getRoleInfo', x: 7, width: 221, height: 434, mouseEnabled: true } },
            {
              type: 'Box',
              props: { name: 'fragment_lab', width: 190, height: 36, centerX: 0, y: 374 },
              child: [
                { type: 'Label', props: { name: 'fragment_text', text: '0/50', ...onBoard, x: 44, y: -6, width: 110, fontSize: 18, align: 'center', zOrder: 1 } },
                { type: 'Image', props: { name: 'probg', skin: 'commercializeIV/task_jindu_2.png', sizeGrid: '6,10,6,10', x: 42, y: 14, width: 114, height: 17 } },
                { type: 'Image', props: { name: 'pro', skin: 'commercializeIV/task_jindu_1.png', sizeGrid: '0,6,0,6', x: 44, y: 17, width: 0, height: 11 } },
                { type: 'Image', props: { name: 'proicon', skin: 'commercializeIV/role_i_debris.png', x: 2, y: -4, width: 42, height: 42 } },
              ],
            },
            { type: 'Image', props: { name: 'hasRoleicon', skin: 'commercializeIV/role_i_button_1.png', centerX: 0, y: 424 } },
            { type: 'Image', props: { name: 'btn_Ok', skin: 'commercializeIV/role_i_button_2.png', ...middle, x: 118, y: 453, visible: false } },
            { type: 'Image', props: { name: 'btn_toget', skin: 'commercializeIV/role_i_button_2.png', ...middle, x: 118, y: 453, visible: false } },
          ],
        },
      ],
    },
  ],
});
