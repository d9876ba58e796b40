import { UIConfig } from '../../shell/UIConfig.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { showEffects } from '../effects.ts';
import { showFilmStage } from '../film.ts';
import { opened, title } from '../title.ts';
import { showWidgetsPage } from '../widgets.ts';

export const places = {
  widgets: showWidgetsPage,
  effects: showEffects,
  film: showFilmStage,
  logo: () => opened(UIConfig.LogoView),
  loading: () => opened(UIConfig.LoadingView),
  title: () => title(true),
  notes: () => title(false),
  age: () => title(true).then(() => UIMgr.openUI(UIConfig.ageTip)),
  desktop: () => title(true).then(() => UIMgr.openUI(UIConfig.AddDesktopView)),
  account: () => title(true).then(() => UIMgr.openUI(UIConfig.OfficialAccountsView)),
  notice: () => title(true).then(() => UIMgr.openUI(UIConfig.PopupView, { title: '躲藏成功', tips: '你躲进了衣柜。屏住呼吸，等脚步声走远。', typeId: 1001 })),
  consent: () => title(true).then(() => UIMgr.openUI(UIConfig.PrivacyView)),
  privacy: () => title(true).then(() => UIMgr.openUI(UIConfig.PrivacyView2)),
};
