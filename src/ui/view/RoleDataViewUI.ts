import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BONE, INK } from '../../shell/layouts/colours.ts';
import { loadingRing, shadow } from '../item/choiceParts.ts';
import { backdrop, wholeWidth } from '../item/lobbyParts.ts';

const tab = <const B extends string, const Bg extends string, const T extends string, const Floor extends string, const Skin extends string>(x: number, box: B, floor: Bg, text: T, floorSkin: Floor, skin: Skin) =>
  ({
    type: 'Box',
    props: { var: box, x, bottom: 51, width: 165, height: 47, mouseEnabled: true },
    child: [
      { type: 'Image', props: { var: floor, skin: floorSkin, sizeGrid: '16,16,16,16', left: 0, right: 0, top: 0, bottom: 0 } },
      { type: 'Image', props: { var: text, skin, centerX: 0, centerY: 0 } },
    ],
  }) as const;

const upright = { width: 24, fontSize: 22, bold: true, color: '#ffc376', stroke: 3, strokeColor: INK, wordWrap: true } as const;

/** One character in all its skins. */
export const RoleDataViewUI = defineLayout(UIBaseView, 'ui.view.RoleDataViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/RoleDataView' },
  child: [
    backdrop('commercializeIV/role_bg_2.jpg'),
    shadow('shadow'),
    {
      type: 'Box',
      props: { var: 'contentView', ...wholeWidth },
      child: [
        {
          type: 'Box',
          props: { width: 550, height: 750, right: 92, mouseThrough: true },
          child: [
            { type: 'RoleDatastory', props: { var: 'datas', runtime: 'script/item/RoleDatastory', y: 104 } },
            { type: 'RoleDataInfo', props: { var: 'info', runtime: 'script/item/RoleDataInfo', y: 104, visible: false } },
            tab(110, 'btn_attribute', 'btn_attributebg', 'txt_attribute', 'commercializeIV/warehouse_tab_floor.png', 'commercializeIV/role_i_attribute_1.png'),
            tab(275, 'btn_story', 'btn_storybg', 'txt_story', 'commercializeIV/warehouse_tab_floor_1.png', 'commercializeIV/role_i_brief_introduction_2.png'),
          ],
        },
        {
          type: 'Box',
          props: { width: 561, height: 607, y: 76, centerX: -280, mouseThrough: true },
          child: [
            { type: 'Box', props: { var: 'touchBox', x: 33, y: 13, width: 528, height: 594, mouseEnabled: true } },
            {
              type: 'Box',
              props: { width: 96, height: 232, centerX: -96, y: 42 },
              child: [
                { type: 'Image', props: { var: 'profesor_b', skin: 'gameiii/select_role_name_floor_1.png', sizeGrid: '50,0,50,0', width: 46, height: 245 } },
                { type: 'Label', props: { var: 'skinname0', ...upright, x: 12, y: 26 } },
                { type: 'Label', props: { var: 'skinName_txt', ...upright, x: 12, y: 146, color: BONE } },
              ],
            },
            { ...loadingRing, props: { ...loadingRing.props, y: 224 } },
          ],
        },
        { type: 'RoleDataSkin', props: { var: 'skinPannel', runtime: 'script/item/RoleDataSkin', left: 66, y: 245 } },
        { type: 'CurrencyItem', props: { runtime: 'script/item/CurrencyItem', right: 0, y: 0 } },
        { type: 'Image', props: { var: 'btn_back', skin: 'commercializeIV/role_i_head.png', left: 30, y: 12 } },
      ],
    },
  ],
});
