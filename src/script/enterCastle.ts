import { UIConfig } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';

/** The way from the title into the game. */
export async function enterCastle(): Promise<void> {
  UIMgr.initDarkCutPageAni();
  await UIMgr.playDarkPageAni(true, 190, 500);
  UIMgr.showTips('暂未开放');
  UIMgr.openUI(UIConfig.LoadingView);
  void UIMgr.playDarkPageAni(false, 200, 500);
}
