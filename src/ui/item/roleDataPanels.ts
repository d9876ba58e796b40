import { defineLayout } from '../../engine/layout/Layout.ts';
import { View } from '../../engine/ui/View.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { BROWN, INK } from '../../shell/layouts/colours.ts';
import { board, onBoard } from './lobbyParts.ts';

const PANEL = { width: 550, height: 530 } as const;

const frame = { type: 'Image', props: { skin: 'commercializeIV/role_i_floor.png', sizeGrid: '30,30,30,30', x: 45, y: 30, width: 460, height: 490 } } as const;

/** The skin's title and the character's name, over the frame's edge. */
const names = [
  { type: 'Label', props: { var: 'roleSkinName', x: 74, y: 46, width: 180, fontSize: 31, bold: true, color: '#ffd851', stroke: 3, strokeColor: INK } },
  { type: 'Label', props: { var: 'roleName', x: 250, y: 52, width: 230, fontSize: 24, bold: true, color: '#dfca81', stroke: 3, strokeColor: INK, align: 'right' } },
] as const;

const heading = <const Skin extends string>(skin: Skin, y: number) => ({ type: 'Image', props: { skin, y, centerX: 0 } }) as const;

/** A character's skill, and how to get the character. */
export const RoleDataStoryUI = defineLayout(UIBaseView, 'ui.item.RoleDataStoryUI', {
  type: 'UIBaseView',
  props: { ...PANEL, runtime: 'script/item/RoleDatastory', mouseThrough: true },
  child: [
    frame,
    ...names,
    { type: 'Image', props: { var: 'job_title', skin: 'commercializeIV/role_i_positioning_2.png', y: 88, centerX: 0 } },
    { type: 'Image', props: { var: 'job_icon', width: 60, height: 60, centerX: 0, y: 130 } },
    {
      type: 'Box',
      props: { var: 'lower', width: 550, height: 530, mouseThrough: true },
      child: [
        heading('commercializeIV/role_i_talent_2.png', 194),
        {
          type: 'Box',
          props: { var: 'skillbox', x: 92, y: 238, width: 370, height: 110 },
          child: [
            { type: 'Image', props: { var: 'SkillIcon', x: 9, y: 9, width: 77, height: 77 }, child: [{ type: 'Circle', props: { renderType: 'mask', x: 38.5, y: 38.5, radius: 37, fillColor: '#ffffff' } }] },
            { type: 'Image', props: { skin: 'gameiii/select_role_head_floor_2.png', width: 95, height: 95 } },
            { type: 'Label', props: { var: 'skilldesc', text: '无', x: 108, y: 4, width: 262, height: 104, fontSize: 19, color: '#e2d3b4', stroke: 2, strokeColor: INK, leading: 4, wordWrap: true, overflow: 'hidden' } },
          ],
        },
        heading('commercializeIV/role_i_access_2.png', 346),
        { type: 'Box', props: { var: 'accessList', width: 415, height: 100, x: 78, y: 392, mouseThrough: true } },
      ],
    },
  ],
});

/** A fact: its caption is a picture. */
const fact = <const N extends string, const Skin extends string>(name: N, skin: Skin, x: number, y: number) =>
  [
    { type: 'Image', props: { var: `${name}_lab`, skin, x, y } },
    { type: 'Label', props: { var: `${name}_txt`, x: x + 66, y: y + 3, width: 132, fontSize: 20, color: '#f3e1a1', stroke: 2, strokeColor: INK } },
  ] as const;

/** The facts about a character. */
export const RoleDataInfoUI = defineLayout(UIBaseView, 'ui.item.RoleDataInfoUI', {
  type: 'UIBaseView',
  props: { ...PANEL, runtime: 'script/item/RoleDataInfo', mouseThrough: true },
  child: [
    frame,
    ...names,
    heading('commercializeIV/role_i_basic_information.png', 92),
    ...fact('age', 'commercializeIV/role_i_age.png', 86, 142),
    ...fact('height', 'commercializeIV/role_i_height.png', 86, 180),
    ...fact('birthday', 'commercializeIV/role_i_birthday.png', 86, 218),
    ...fact('bloodtype', 'commercializeIV/role_i_blood_type.png', 284, 142),
    ...fact('weight', 'commercializeIV/role_i_weight.png', 284, 180),
    ...fact('constellation', 'commercializeIV/role_i_constellation.png', 284, 218),
    heading('commercializeIV/role_i_background_information.png', 262),
    {
      type: 'Panel',
      props: { x: 84, y: 308, width: 384, height: 186, vScrollBarSkin: '', elasticEnabled: true },
      child: [{ type: 'Label', props: { var: 'info', x: 6, width: 370, fontSize: 20, color: '#f3e1a1', stroke: 2, strokeColor: INK, wordWrap: true, leading: 7 } }],
    },
    {
      type: 'Box',
      props: { var: 'box_Ok', width: 216, height: 90, centerX: 0, bottom: -40, visible: false },
      child: [
        { type: 'Image', props: { var: 'box_cost', skin: 'commercializeiii/role_coin_floor.png', centerX: 0 }, child: [{ type: 'Image', props: { var: 'costIcon', skin: 'commercializeiii/home_money_1_1.png', width: 36, height: 36, y: 2 } }, { type: 'Label', props: { var: 'costNum', text: 'x1999', ...onBoard, x: 44, y: 8, fontSize: 20 } }] },
        { type: 'Image', props: { var: 'btn_Ok', skin: 'gameiii/ty_button_ho.png', width: 216, height: 55, y: 42 }, child: [{ type: 'Label', props: { var: 'btn_OkName', text: '购 买', width: 216, height: 52, fontSize: 24, color: BROWN, align: 'center', valign: 'middle' } }] },
      ],
    },
  ],
});

/** An attribute and its grade. */
const grade = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N) =>
  ({
    type: 'Box',
    props: { var: `box${n}`, x: 40 + ((n - 1) % 2) * 134, y: 96 + Math.floor((n - 1) / 2) * 44, width: 116, height: 31, mouseEnabled: true },
    child: [
      { type: 'Label', props: { var: `property${n}`, fontSize: 24, color: '#feff94', stroke: 3, strokeColor: INK } },
      { type: 'Label', props: { var: `propertyValue${n}`, x: 66, y: 1, fontSize: 22, color: '#fffff5', stroke: 3, strokeColor: INK } },
    ],
  }) as const;

/** The name of an attribute, at its corner of the radar chart. */
const corner = <const N extends 1 | 2 | 3 | 4 | 5 | 6>(n: N, x: number, y: number) =>
  ({ type: 'Label', props: { var: `AttributeName${n}`, x: x - 30, y, width: 60, fontSize: 17, color: '#feff94', stroke: 3, strokeColor: INK, align: 'center' } }) as const;

/** A character's attributes as a radar chart. */
export const RoleDataAttributeUI = defineLayout(UIBaseView, 'ui.item.RoleDataAttributeUI', {
  type: 'UIBaseView',
  props: { ...PANEL, runtime: 'script/item/RoleDataAttribute', mouseThrough: true },
  child: [
    { type: 'Image', props: board(550, 530) },
    { type: 'Image', props: { skin: 'commercializeiii/role_name_floor.png', x: 9, y: 12 } },
    { type: 'Label', props: { var: 'roleSkinName', x: 36, y: 22, width: 220, fontSize: 34, bold: true, color: '#feff94', stroke: 3, strokeColor: INK } },
    { type: 'Label', props: { var: 'roleName', x: 262, y: 24, width: 252, fontSize: 32, bold: true, color: '#ffffde', stroke: 3, strokeColor: INK, align: 'right' } },
    grade(1),
    grade(2),
    grade(3),
    grade(4),
    grade(5),
    grade(6),
    {
      type: 'Box',
      props: { x: 356, y: 100, width: 154, height: 144, scaleX: 0.8, scaleY: 0.8 },
      child: [
        { type: 'Image', props: { var: 'Attributebg', skin: 'gameiii/role_attribute_floor_1.png', width: 154, height: 144 } },
        { type: 'Sprite', props: { var: 'radar', width: 154, height: 144, alpha: 0.7 } },
        corner(1, 77, -22),
        corner(2, 168, 24),
        corner(3, 168, 98),
        corner(4, 77, 146),
        corner(5, -14, 98),
        corner(6, -14, 24),
      ],
    },
    {
      type: 'Box',
      props: { var: 'skill', x: 38, y: 250, width: 475, height: 115, visible: false },
      child: [
        { type: 'Image', props: { var: 'skillSkin', x: 8, y: 4, width: 68, height: 68 }, child: [{ type: 'Circle', props: { renderType: 'mask', x: 34, y: 34, radius: 33, fillColor: '#ffffff' } }] },
        { type: 'Label', props: { var: 'skillName', ...onBoard, y: 80, width: 88, fontSize: 18, align: 'center' } },
        { type: 'Label', props: { var: 'skilldesc', ...onBoard, x: 94, y: 6, width: 382, height: 89, fontSize: 18, leading: 4, wordWrap: true, overflow: 'scroll', mouseEnabled: true } },
      ],
    },
    { type: 'Image', props: { skin: 'commercializeiii/role_access.png', y: 372, centerX: 0 } },
    {
      type: 'List',
      props: { var: 'accessList', width: 425, height: 76, centerX: 0, y: 424, repeatX: 1, repeatY: 2, spaceY: 6, vScrollBarSkin: '' },
      child: [
        {
          type: 'Box',
          props: { renderType: 'render', width: 425, height: 35, mouseEnabled: true },
          child: [
            { type: 'Image', props: { name: 'floor', skin: 'commercializeiii/role_access_floor.png' } },
            { type: 'Label', props: { name: 'accessLabel', width: 425, height: 34, fontSize: 19, color: '#fff66c', stroke: 3, strokeColor: INK, align: 'center', valign: 'middle' } },
          ],
        },
      ],
    },
    {
      type: 'Image',
      props: { var: 'box_Attributedesc', ...board(419, 125), visible: false },
      child: [{ type: 'Label', props: { var: 'Attributedesc', x: 24, y: 18, width: 372, height: 90, fontSize: 21, color: '#b7f2ff', stroke: 3, strokeColor: INK, wordWrap: true, overflow: 'scroll' } }],
    },
  ],
});

/** A skin on the wheel beside the figure. */
export const RoleSkinItemUI = defineLayout(View, 'ui.item.RoleSkinItemUI', {
  type: 'View',
  props: { width: 123, height: 167, runtime: 'script/item/RoleSkinItem', mouseEnabled: true },
  child: [{ type: 'Image', props: { var: 'roleSkin', skin: 'gameiii/select_role_skin_floor_2.png', sizeGrid: '18,20,29,20', left: 3, right: 3, top: 3, bottom: 3 } }],
});

export const RoleDataSkinUI = defineLayout(UIBaseView, 'ui.item.RoleDataSkinUI', {
  type: 'UIBaseView',
  props: { width: 140, height: 310, runtime: 'script/item/RoleDataSkin' },
  child: [{ type: 'Panel', props: { var: 'skinPanel', width: 135, height: 300, centerX: 0, centerY: 0, vScrollBarSkin: '' } }],
});
