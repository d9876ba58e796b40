import { loader } from '../engine/assets/Loader.ts';
import { timer } from '../engine/time/timer.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PrivacyView2UI } from '../ui/view/PrivacyView2UI.ts';

declare module '../shell/UIConfig.ts' {
  interface Screens {
    'script/PrivacyView2': PrivacyView2;
  }
}

export const LegalText = { policy: 0, agreement: 1 } as const;

const REST_AFTER_MS = 3500;

/** Operators put their own texts into these files. The policy comes in two parts, so that it opens at once. */
const FILES = { policyStart: 'cfg/texts/privacyPolicy1.txt', policyRest: 'cfg/texts/privacyPolicy2.txt', agreement: 'cfg/texts/userAgreement.txt' };

/** Shows the privacy policy or the user agreement. */
export class PrivacyView2 extends PrivacyView2UI {
  declare dataSource: { type?: number } | undefined;

  override onAwake(): void {
    if (this.dataSource?.type === LegalText.agreement) this.run3();
    else this.run1();
    this.initData();
    this.addEvent();
  }

  run1(): void {
    const start = this.append(FILES.policyStart);
    timer.once(REST_AFTER_MS, this, () => void start.then(() => this.append(FILES.policyRest)));
  }

  run3(): void {
    this.title.text = '用户协议';
    void this.append(FILES.agreement);
  }

  /** Scrolls without showing a bar. */
  initData(): void {
    this.pan_content.vScrollBarSkin = '';
  }

  addEvent(): void {
    this.regClick(this.btn_close, this.leave);
  }

  private async append(file: string): Promise<void> {
    const isThere = await loader.insist([file], () => !this.destroyed);
    if (this.destroyed) return;
    if (isThere) this.lab_text.text += loader.getRes<string>(file);
    else UIMgr.showTips('网络异常，请检查网络~');
  }
}
