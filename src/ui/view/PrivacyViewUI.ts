import { defineLayout } from '../../engine/layout/Layout.ts';
import { UIBaseView } from '../../shell/UIBaseView.ts';
import { centred } from '../item/lobbyParts.ts';

const sheet = { skin: 'agree/popup_full_bright_emui.9.png', sizeGrid: '40,40,40,40' } as const;
const text = { fontSize: 30, color: '#000000' } as const;
const link = { fontSize: 30, color: '#1b8a3a', bold: true, underline: true, mouseEnabled: true } as const;
const button = { skin: 'agree/popup_full_bright_emui.9.png', sizeGrid: '40,40,40,40', width: 477, height: 56, gray: true, mouseEnabled: true } as const;

/** Asks for consent to the legal texts. */
export const PrivacyViewUI = defineLayout(UIBaseView, 'ui.view.PrivacyViewUI', {
  type: 'UIBaseView',
  props: { width: 1334, height: 750, left: 0, right: 0, top: 0, bottom: 0, mouseEnabled: true, runtime: 'script/PrivacyView' },
  child: [
    { type: 'Box', props: { left: 0, right: 0, top: 0, bottom: 0, bgColor: '#000000', alpha: 0.6 } },
    {
      type: 'Box',
      props: { var: 'contentView', width: 1334, height: 750, ...centred },
      child: [
        { type: 'Image', props: { ...sheet, var: 'box1', width: 1124, height: 463, centerX: 0, centerY: -28 } },
        { type: 'Label', props: { text: '隐私协议', fontSize: 40, bold: true, color: '#000000', y: 146, centerX: 0 } },
        { type: 'Label', props: { ...text, text: '欢迎使用Quillmarsh！Quillmarsh非常重视您的隐私和个人信息保护。', x: 150, y: 214 } },
        { type: 'Label', props: { ...text, text: '　　在您使用Quillmarsh前，请认真阅读', x: 150, y: 262 } },
        { type: 'Label', props: { ...link, var: 'lab_detail', text: '《隐私政策》', x: 712, y: 262 } },
        { type: 'Label', props: { ...text, text: '和', x: 894, y: 262 } },
        { type: 'Label', props: { ...link, var: 'lab_use', text: '《用户协议》', x: 926, y: 262 } },
        { type: 'Label', props: { ...text, text: '，', x: 1106, y: 262 } },
        { type: 'Label', props: { ...text, text: '您同意并接受全部条款后方可使用Quillmarsh。', x: 150, y: 310 } },
        { type: 'Label', props: { text: '点击“同意”即表示您同意本条款及用户隐私协议，并确认您已经阅读。', fontSize: 26, color: '#000000', x: 150, y: 372 } },
        { type: 'Image', props: { ...button, var: 'btn_channel', centerX: -256, y: 462 } },
        { type: 'Image', props: { ...button, var: 'btn_makeSure', centerX: 256, y: 462 } },
        { type: 'Label', props: { text: '不同意', fontSize: 28, color: '#333333', centerX: -256, centerY: 115 } },
        { type: 'Label', props: { text: '同意并继续', fontSize: 28, color: '#3fae5c', centerX: 256, centerY: 115 } },
      ],
    },
  ],
});
