import { middle } from '../../shell/layouts/middle.ts';
import { nameLabel } from './nameLabel.ts';

const corner = { right: 48, bottom: 57, scaleX: 1.3, scaleY: 1.3 } as const;
const hiding = { right: 77, bottom: 70, scaleX: 0.9, scaleY: 0.9 } as const;

/** The buttons for the right thumb. Buttons that are never visible at the same time share a position. */
export const btnBox = {
  type: 'Box',
  props: { var: 'btnBox', width: 400, height: 400, right: 0, bottom: -2, visible: false, mouseThrough: true },
  child: [
    { type: 'View', props: { var: 'attk_btn', runtime: 'script/component/AttkBtn', right: 49, bottom: 35, scaleX: 1.4, scaleY: 1.4 } },
    { type: 'View', props: { var: 'transfer_btn', runtime: 'script/component/TransferBtn', right: 200, y: 90 } },
    { type: 'View', props: { var: 'call_btn', runtime: 'script/component/CallBtn', right: 246, bottom: 33 } },
    { type: 'View', props: { var: 'hide_btn', runtime: 'script/component/HideBtn', ...hiding } },
    { type: 'View', props: { var: 'treat_btn', runtime: 'script/component/TreatBtn', ...corner, zOrder: 1 } },
    { type: 'View', props: { var: 'install_btn', runtime: 'script/component/InstallBtn', ...corner } },
    { type: 'View', props: { var: 'exhide_btn', runtime: 'script/component/ExHideBtn', ...hiding } },
    { type: 'View', props: { var: 'pick_btn', runtime: 'script/component/PickBtn', ...corner } },
    { type: 'View', props: { var: 'skill_btn', runtime: 'script/component/SkillBtn', x: 266, y: 48 } },
    { type: 'View', props: { var: 'traction_btn', runtime: 'script/component/TractionBtn', x: -115, y: 89 } },
    {
      type: 'Box',
      props: { var: 'sneak_box', width: 135, height: 147, x: 122, y: 334, ...middle, visible: false, mouseThrough: true },
      child: [{ type: 'Box', props: { var: 'sneak_btn', width: 104, height: 104, centerX: 0, centerY: 0 }, child: [{ type: 'Image', props: { var: 'sneak_img', skin: 'gameiii/game_stand.png', width: 92, height: 100, centerX: 0, centerY: 0 } }] }, { type: 'Label', props: { ...nameLabel(20, '潜行').props, var: 'sneak_name' } }],
    },
    { type: 'View', props: { var: 'roleSelfSkill', runtime: 'script/component/roleSelfSkill', x: -14, y: -35 } },
  ],
} as const;
