import { defineLayout } from '../../engine/layout/Layout.ts';
import { glide } from '../../shell/layouts/keyframes.ts';
import { ContextButton } from './ContextButton.ts';
import './DcBtn_efUI.ts';

declare module '../../engine/layout/LayoutRecord.ts' {
  interface WidgetClasses {
    'script/component/HideBtn': HideBtn;
    'script/component/ExHideBtn': ExHideBtn;
    'script/component/InstallBtn': InstallBtn;
    'script/component/PickBtn': PickBtn;
    'script/component/TreatBtn': TreatBtn;
  }
}

/** A round picture that grows out of nothing, or from its full size. */
const layoutOf = (name: string, skin: string, height: number, from = 0) => {
  const growth = glide([0, from], [3, 1.1], [5, 1]);
  return defineLayout(ContextButton, `ui.item.${name}UI`, {
    type: 'View',
    props: { width: 128, height: 128, visible: false, mouseThrough: true },
    child: [
      { type: 'Box', props: { var: 'btn', width: 128, height: 128, x: 64, y: 64, anchorX: 0.5, anchorY: 0.5, visible: false }, child: [{ type: 'Image', props: { skin, width: 128, height } }] },
      { type: 'View', props: { var: 'shine_ani', runtime: 'ui.ani.DcBtn_efUI', x: 64, y: 64, scaleX: 0.4, scaleY: 0.4, visible: false } },
    ],
    animations: [{ name: 'ani1', frameRate: 30, action: 0, nodes: [{ target: 'btn', keyframes: { scaleX: growth, scaleY: growth, alpha: glide([0, 0], [3, 1]) } }] }],
  });
};

/** Into the hide point. */
export class HideBtn extends layoutOf('HideBtn', 'gameiii/game_hide_oneself.png', 130) {}
/** Out of it. */
export class ExHideBtn extends layoutOf('ExHideBtn', 'gameiii/game_flee.png', 130) {}
/** To work on the crystal. */
export class InstallBtn extends layoutOf('InstallBtn', 'gameiii/game_cracking.png', 128, 1) {}
/** Takes what lies about. */
export class PickBtn extends layoutOf('PickBtn', 'gameiii/game_pickup.png', 130) {}
/** Helps a fallen friend up. */
export class TreatBtn extends layoutOf('TreatBtn', 'gameiii/game_rescue.png', 128) {}
