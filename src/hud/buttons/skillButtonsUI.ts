import { defineLayout } from '../../engine/layout/Layout.ts';
import { INK } from '../../shell/layouts/colours.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { middle } from '../../shell/layouts/middle.ts';
import { CoolingButton } from './CoolingButton.ts';
import './DcBtn_efUI.ts';
import { nameLabel } from './nameLabel.ts';

const popping = glide([0, 0], [3, 1.1], [5, 1]);

const view = { width: 128, height: 128, visible: false, mouseThrough: true } as const;
const button = { var: 'btn', width: 128, height: 128, x: 64, y: 64, ...middle } as const;

/** The parts of a cooldown: a dark disc of this width, and the seconds. */
const rest = (width: number, fontSize = 23) =>
  [
    { type: 'PieImage', props: { var: 'skillMask', skin: 'game/game_zhehao.png', width, height: width, centerX: 0, centerY: 0, visible: false } },
    { type: 'Label', props: { var: 'time_txt', text: '3.0s', fontSize, color: '#ffffff', stroke: 3, strokeColor: INK, centerX: 0, centerY: 0, visible: false } },
  ] as const;

const shine = (scale: number) => ({ type: 'View', props: { var: 'shine_ani', runtime: 'ui.ani.DcBtn_efUI', x: 64, y: 64, scaleX: scale, scaleY: scale, visible: false } }) as const;
const popIn = [{ name: 'ani1', frameRate: 30, action: 0, nodes: [{ target: 'btn', keyframes: { scaleX: popping, scaleY: popping, alpha: glide([0, 0], [3, 1]) } }] }] as const;
const icon = (skin: string, height: number) => ({ type: 'Image', props: { skin, width: 128, height, centerX: 0, centerY: 0 } }) as const;

export const AttkBtnUI = defineLayout(CoolingButton, 'ui.item.AttkBtnUI', {
  type: 'View',
  props: view,
  child: [{ type: 'Box', props: button, child: [icon('gameiii/game_icon_attack.png', 128), ...rest(107)] }, shine(0.6)],
  animations: popIn,
});

export const CallBtnUI = defineLayout(CoolingButton, 'ui.item.CallBtnUI', {
  type: 'View',
  props: view,
  child: [{ type: 'Box', props: button, child: [icon('gameiii/game_icon_call.png', 138), ...rest(107)] }, shine(0.4)],
  animations: popIn,
});

export const TractionBtnUI = defineLayout(CoolingButton, 'ui.item.TractionBtnUI', {
  type: 'View',
  props: view,
  child: [{ type: 'Box', props: button, child: [icon('gameiii/game_icon_traction.png', 127), ...rest(107)] }],
});

export const TransferBtnUI = defineLayout(CoolingButton, 'ui.item.TransferBtnUI', {
  type: 'View',
  props: view,
  child: [{ type: 'Box', props: button, child: [icon('gameiii/game_icon_transform.png', 139), ...rest(107)] }],
});

export const SkillBtnUI = defineLayout(CoolingButton, 'ui.item.SkillBtnUI', {
  type: 'View',
  props: { ...view, width: 90, height: 90 },
  child: [
    {
      type: 'Box',
      props: { ...button, width: 84, height: 84, x: 45, y: 45 },
      child: [
        { type: 'Image', props: { var: 'skillbg', skin: 'gameiii/game_prop_box.png', width: 84, height: 84, centerX: 0, centerY: 0 } },
        { type: 'Image', props: { var: 'skillIcon', skin: 'gameiii/game_gallop.png', width: 77, height: 84, centerX: 0, centerY: 3 } },
        ...rest(73, 20),
        { type: 'Image', props: { var: 'noSkillicon', skin: 'game/game_prohibit.png', width: 38, height: 38, right: -4, bottom: -4, visible: false } },
      ],
    },
    nameLabel(-9),
  ],
});

export const roleSelfSkillUI = defineLayout(CoolingButton, 'ui.item.roleSelfSkillUI', {
  type: 'View',
  props: view,
  child: [
    {
      type: 'Box',
      props: { ...button, scaleX: 0.74, scaleY: 0.74 },
      child: [{ type: 'Image', props: { var: 'skillIcon', centerX: 0, centerY: 0 } }, ...rest(107, 30)],
    },
    nameLabel(4),
  ],
});
