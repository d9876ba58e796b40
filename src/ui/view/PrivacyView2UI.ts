import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';

/** A scrollable legal text. */
export const PrivacyView2UI = defineLayout(UIBaseView, 'ui.view.PrivacyView2UI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0, runtime: 'script/PrivacyView2' },
  child: [
    { type: 'Box', props: { var: 'box_mask', left: 0, right: 0, top: 0, bottom: 0, bgColor: '#000000', alpha: 0.8, mouseEnabled: true } },
    // A white area that makes the text readable before the picture behind it has been loaded.
    { type: 'Box', props: { left: 130, right: 130, top: 78, bottom: 83, bgColor: '#ffffff' } },
    {
      type: 'Image',
      props: { var: 'box_bg', skin: 'agree/popup_full_bright_emui.9.png', sizeGrid: '40,40,40,40', left: 120, right: 120, top: 70, bottom: 70 },
      child: [{ type: 'Image', props: { var: 'btn_close', skin: 'agree/close_web.png', width: 44, height: 44, left: 20, top: 14 } }],
    },
    { type: 'Label', props: { var: 'title', text: '隐私政策', width: 587, height: 50, top: 85, centerX: 0, fontSize: 40, bold: true, color: '#000000', align: 'center' } },
    {
      type: 'Panel',
      props: { var: 'pan_content', left: 130, right: 130, top: 140, bottom: 79 },
      child: [{ type: 'Label', props: { var: 'lab_text', left: 10, right: 10, top: 10, fontSize: 20, color: '#222222', wordWrap: true, leading: 6 } }],
    },
  ],
});
