import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BONE, GOLD, INK } from '../../shell/layouts/colours.ts';
import { inTheMiddle, wholePicture } from '../item/lobbyParts.ts';

const line = { stroke: 2, strokeColor: INK } as const;

/** Horizontal positions of the four characters, relative to the middle of the screen. */
const PLACES = [-384, -127, 133, 378] as const;

/** The area that selects a character when it's tapped. */
const area = <const Name extends string>(name: Name, centerX: number) => ({ type: 'Box', props: { var: name, width: 210, height: 430, y: 200, centerX, mouseEnabled: true } }) as const;

/** The plate above a character. At first it only shows the profession, not the name. */
const plate = <const Plate extends string, const Profession extends string, const Name extends string>(names: { plate: Plate; profession: Profession; name: Name }, centerX: number) =>
  ({
    type: 'Image',
    props: { var: names.plate, skin: 'commercializeiii/role_coin_floor.png', width: 150, height: 40, y: 150, centerX },
    child: [
      { type: 'Label', props: { var: names.profession, width: 150, height: 40, fontSize: 23, color: BONE, align: 'center', valign: 'middle', ...line } },
      { type: 'Label', props: { var: names.name, visible: false } },
    ],
  }) as const;

const fact = <const Name extends string>(name: Name, caption: string, column: number, row: number) =>
  ({
    type: 'Box',
    props: { x: 128 + column * 205, y: 112 + row * 38, width: 200, height: 34 },
    child: [
      { type: 'Label', props: { text: caption, fontSize: 20, color: GOLD, ...line } },
      { type: 'Label', props: { var: name, x: 58, fontSize: 20, color: BONE, ...line } },
    ],
  }) as const;

/** A new player's first choice of a character. The four figures are on a 3D stage behind this screen. */
export const GuideSelectRoleViewUI = defineLayout(UIBaseView, 'ui.view.GuideSelectRoleViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, runtime: 'script/GuideSelectRoleView' },
  child: [
    {
      type: 'Box',
      props: { var: 'contentView', left: 0, right: 0, height: 750, visible: false },
      child: [
        // Transparent where the chosen character stands, and dark behind the text.
        {
          type: 'Box',
          props: wholePicture,
          child: [{ type: 'Image', props: { var: 'bg', skin: 'commercializeiii/select_xinxi_zhe.png', width: 1800, height: 750, anchorX: 0.5, centerX: 0, scaleX: -1, alpha: 0 } }],
        },
        {
          type: 'Box',
          props: { var: 'overview', ...inTheMiddle },
          child: [
            area('rb1', PLACES[0]),
            area('rb2', PLACES[1]),
            area('rb3', PLACES[2]),
            area('rb4', PLACES[3]),
            plate({ plate: 'nameBg1', profession: 'profesion_txt1', name: 'name_txt1' }, PLACES[0]),
            plate({ plate: 'nameBg2', profession: 'profesion_txt2', name: 'name_txt2' }, PLACES[1]),
            plate({ plate: 'nameBg3', profession: 'profesion_txt3', name: 'name_txt3' }, PLACES[2]),
            plate({ plate: 'nameBg4', profession: 'profesion_txt4', name: 'name_txt4' }, PLACES[3]),
            { type: 'Image', props: { var: 'title', skin: 'commercializeiii/select_head_3.png', y: 26, centerX: 0 } },
          ],
        },
        {
          type: 'Box',
          props: { var: 'InDetail', left: 0, right: 0, height: 750, y: 750 },
          child: [
            { type: 'Box', props: { var: 'mask1', left: 0, width: 860, height: 750, mouseEnabled: true } },
            {
              type: 'Box',
              props: { var: 'tale', right: 47, centerY: 0, width: 580, height: 750, mouseThrough: true },
              child: [
                {
                  type: 'Image',
                  props: { skin: 'gameiii/select_role_name_floor.png', sizeGrid: '30,30,30,30', width: 580, height: 500, y: 84, mouseEnabled: true },
                  child: [
                    { type: 'Image', props: { var: 'job_icon', x: 32, y: 30, width: 60, height: 60 } },
                    { type: 'Label', props: { var: 'job_text', visible: false } },
                    { type: 'Label', props: { var: 'skill_text', x: 128, y: 32, fontSize: 22, bold: true, color: GOLD, ...line } },
                    { type: 'Label', props: { var: 'skillUse_text', x: 128, y: 66, fontSize: 18, color: BONE, ...line } },
                    { type: 'Label', props: { var: 'skinName_txt', x: 42, y: 112, width: 44, fontSize: 40, bold: true, color: GOLD, stroke: 4, strokeColor: INK, align: 'center', wordWrap: true } },
                    fact('age_text', '年龄', 0, 0),
                    fact('weight_text', '体重', 1, 0),
                    fact('conslellation_text', '星座', 0, 1),
                    fact('height_text', '身高', 1, 1),
                    fact('birthday_text', '生日', 0, 2),
                    fact('blood_text', '血型', 1, 2),
                    {
                      type: 'Panel',
                      props: { x: 128, y: 238, width: 416, height: 224, vScrollBarSkin: '' },
                      child: [{ type: 'Label', props: { var: 'abstract_text', width: 416, fontSize: 18, leading: 5, color: BONE, wordWrap: true, ...line } }],
                    },
                  ],
                },
                { type: 'Image', props: { var: 'continue_btn', skin: 'commercializeiii/settlement_determine.png', centerX: 0, y: 620 } },
              ],
            },
            { type: 'Image', props: { var: 'close_btn', skin: 'gameiii/select_role_close.png', left: 18, y: 12 } },
          ],
        },
      ],
    },
    { type: 'Box', props: { var: 'curtain', left: 0, right: 0, height: 750, bgColor: '#000000', mouseEnabled: true } },
  ],
});
