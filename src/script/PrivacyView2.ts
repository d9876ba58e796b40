import { timer } from '../engine/time/timer.ts';
import { operatorText, type OperatorText } from '../services/server/operatorTexts.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { PrivacyView2UI } from '../ui/view/PrivacyView2UI.ts';

export const LegalText = { policy: 0, agreement: 1 } as const;

const REST_AFTER_MS = 3500;

/** Shows the privacy policy or the user agreement. The long policy is shown in two steps, so that the screen opens at once. */
export class PrivacyView2 extends PrivacyView2UI {
  declare dataSource: { type?: number } | undefined;

  override onAwake(): void {
    if (this.dataSource?.type === LegalText.agreement) this.run3();
    else this.run1();
    this.initData();
    this.addEvent();
  }

  run1(): void {
    const start = this.append('privacyPolicy1');
    timer.once(REST_AFTER_MS, this, () => void start.then(() => this.append('privacyPolicy2')));
  }

  run3(): void {
    this.title.text = '用户协议';
    void this.append('userAgreement');
  }

  /** Makes the text scrollable without a visible scroll bar. */
  initData(): void {
    this.pan_content.vScrollBarSkin = '';
  }

  addEvent(): void {
    this.regClick(this.btn_close, this.leave);
  }

  private async append(name: OperatorText): Promise<void> {
    const text = await operatorText(name, () => !this.destroyed);
    if (this.destroyed) return;
    if (text !== undefined) this.lab_text.text += text;
    else UIMgr.showTips('网络异常，请检查网络~');
  }
}
