import { BONE, BROWN, INK } from '../../shell/layouts/colours.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { backdrop, onBoard, onBoardGold } from './lobbyParts.ts';

// Shared parts of the two screens for choosing a character.

export const choiceBackdrop = backdrop('gameiii/select_role_bg.jpg');

/** Dragging in this area turns the figure. */
export const turningArea = { type: 'Box', props: { var: 'touchBox', left: 0, right: 0, height: 750, mouseEnabled: true } } as const;

export const shadeAtTheLeft = { type: 'Image', props: { skin: 'commercializeiii/home_icon_floor_left.png', left: 0, width: 360, height: 750, alpha: 0.9 } } as const;

export const loadingRing = {
  type: 'Box',
  props: { var: 'proBox', width: 140, height: 120, centerX: 0, y: 340, visible: false },
  child: [
    {
      type: 'Image',
      props: { skin: 'gameiii/game_avatar_blood_bar_2_lv.png', x: 39, y: 0 },
      child: [{ type: 'Sprite', props: { var: 'pro', renderType: 'mask' } }],
    },
    { type: 'Label', props: { ...onBoard, var: 'pro_txt', text: '0%', y: 19, width: 140, fontSize: 18, align: 'center' } },
    { type: 'Label', props: { ...onBoard, text: '加载中...', y: 76, width: 140, fontSize: 20, align: 'center' } },
  ],
} as const;

/** The shadow under the figure. */
export const shadow = <const Name extends string>(name: Name) => ({ type: 'Image', props: { var: name, skin: 'gameiii/angle_yingzi.png', width: 240, height: 80 } }) as const;

/** The vertical name plate beside the figure. The mask reveals it from the top when the screen opens. */
export const namePlate = (centerX: number) =>
  ({
    type: 'Box',
    props: { var: 'shineBox', width: 46, height: 420, centerX, y: 130 },
    child: [
      { type: 'Box', props: { var: 'nameMask', width: 46, height: 420, bgColor: '#ffffff', renderType: 'mask' } },
      {
        type: 'Image',
        props: { var: 'nameBg1', name: 'profesor_b', skin: 'gameiii/select_role_name_floor_1.png', sizeGrid: '50,0,50,0', width: 46, height: 245 },
        child: [
          { type: 'Label', props: { var: 'skinName_txt', x: 11, y: 46, width: 24, fontSize: 23, ...onBoardGold, align: 'center', wordWrap: true, leading: 1 } },
          { type: 'Label', props: { var: 'profesor_txt', x: 14, width: 18, fontSize: 17, color: BONE, stroke: 2, strokeColor: INK, wordWrap: true } },
        ],
      },
    ],
  }) as const;

const TIP_Y = -62;

/** The button for trying a skin, at the bottom, where it doesn't cover the figure. */
export const tryButton = (centerX: number) => ({
  type: 'Image',
  props: { var: 'btn_try', skin: 'commercializeIV/dream_button_2.png', y: 684, centerX, visible: false },
  child: [
    {
      type: 'Image',
      props: { var: 'tryTip', skin: 'commercializeIV/select_role_tips.png', y: TIP_Y, centerX: 0 },
      child: [{ type: 'Label', props: { text: '试用角色能获取角色碎片哦！', width: 330, y: 15, fontSize: 20, color: BROWN, align: 'center' } }],
    },
  ],
}) as const;

/** Makes the bubble above the button hop, to draw attention to it. */
export const tipHop = {
  name: 'tipHop',
  frameRate: 30,
  action: 0,
  nodes: [{ target: 'tryTip', keyframes: { y: glide([0, TIP_Y], [4, TIP_Y - 22], [8, TIP_Y], [11, TIP_Y - 10], [14, TIP_Y]) } }],
} as const;

export const trialClock = (centerX: number) => ({
  type: 'Label',
  props: { ...onBoard, var: 'lab_freeTimeLeft', text: '免费试用剩余 ', fontSize: 22, y: 694, centerX: centerX - 36, visible: false },
  child: [{ type: 'Label', props: { var: 'lab_freeTimeRight', x: 142, fontSize: 22, ...onBoardGold } }],
}) as const;

export const backButton = { type: 'Image', props: { var: 'close_btn', skin: 'gameiii/select_role_close.png', left: 18, y: 12 } } as const;

/** Covers the screen during the opening animation. A tap on it skips the animation. */
export const entranceMask = { type: 'Box', props: { var: 'aniMask', left: 0, right: 0, height: 750, mouseEnabled: true } } as const;

export const skillBox = {
  type: 'Image',
  props: { var: 'skillbox', skin: 'gameiii/select_role_name_floor.png', sizeGrid: '30,30,30,30', x: 55, y: 231, width: 350, height: 186, mouseEnabled: true },
  child: [
    { type: 'Image', props: { var: 'SkillIcon', x: 14, y: 14, width: 77, height: 77 } },
    { type: 'Image', props: { skin: 'commercializeiii/select_role_skill_2.png', x: 102, y: 20, scaleX: 0.8, scaleY: 0.8 } },
    { type: 'Image', props: { skin: 'commercializeiii/select_role_cooling.png', x: 102, y: 54, scaleX: 0.8, scaleY: 0.8 } },
    { type: 'Label', props: { var: 'skillname', text: '无', x: 160, y: 18, fontSize: 24, ...onBoardGold } },
    { type: 'Label', props: { ...onBoard, var: 'skillCD', text: '无', x: 160, y: 54, fontSize: 21 } },
    { type: 'Label', props: { ...onBoard, var: 'skilldesc', text: '无', x: 22, y: 100, width: 306, height: 79, fontSize: 18, leading: 6, wordWrap: true } },
  ],
} as const;
