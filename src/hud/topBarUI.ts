import { INK } from '../shell/layouts/colours.ts';

/** The bar that shows how full all crystals are together. */
export const jewelBox = {
  type: 'Box',
  props: { var: 'jewelBox', width: 461, height: 66, centerX: 0, top: -10, zOrder: 2, visible: false },
  child: [
    { type: 'Image', props: { skin: 'gameiii/game_floor_1.png', width: 286, height: 73, centerX: 0 } },
    { type: 'Image', props: { skin: 'gameiii/game_floor_4.png', width: 193, height: 14, centerX: 0, y: 33 } },
    { type: 'Image', props: { var: 'crystalpro', skin: 'gameiii/game_floor_3.png', sizeGrid: '0,9,0,9', x: 138, y: 35, width: 0, height: 10 } },
    { type: 'Image', props: { skin: 'commercializeiii/home_money_2_1.png', x: 108, y: 18, width: 44, height: 44 } },
    { type: 'Image', props: { skin: 'gameiii/loading_2.png', x: 309, y: 17, width: 46, height: 46 } },
  ],
} as const;

const segment = { skin: 'gameiii/game_floor_6.png', width: 38, height: 14, y: 128 } as const;

/** The hunter's head, its aggro towards the player, and the minion that it can call. */
export const bossHeadIcon = {
  type: 'Box',
  props: { var: 'bossHeadIcon', width: 190, height: 150, top: -11, zOrder: 2, visible: false },
  child: [
    { type: 'PieImage', props: { var: 'bossIcon', width: 60, height: 60, y: 33, centerX: 0 } },
    { type: 'Image', props: { skin: 'gameiii/game_head_floor_1.png', width: 85, height: 88, y: 15, centerX: 0 } },
    { type: 'Label', props: { var: 'bossname', fontSize: 18, color: '#e1d5ff', stroke: 3, strokeColor: INK, y: 102, centerX: 0 } },
    {
      type: 'Box',
      props: { var: 'bosshatred', left: 0, right: 0, height: 150 },
      child: [
        { type: 'Image', props: { var: 'hatred1', ...segment, centerX: -75 } },
        { type: 'Image', props: { var: 'hatred2', ...segment, centerX: -37 } },
        { type: 'Image', props: { var: 'hatred3', ...segment, centerX: 0 } },
        { type: 'Image', props: { var: 'hatred4', ...segment, centerX: 37 } },
        { type: 'Image', props: { var: 'hatred5', ...segment, centerX: 75 } },
      ],
    },
    { type: 'Box', props: { var: 'bosscall', width: 80, height: 80, scaleX: 0.75, scaleY: 0.75, x: -36, y: 36 } },
  ],
} as const;

/** Short messages in the middle of the screen. */
export const imgTips = {
  type: 'Image',
  props: { var: 'imgTips', skin: 'gameiii/game_conversation_floor.png', width: 700, height: 66, centerX: 0, top: 202, visible: false },
  child: [{ type: 'Label', props: { var: 'labTips', fontSize: 24, color: '#fefd61', stroke: 3, strokeColor: INK, centerX: 0, centerY: 0 } }],
} as const;
