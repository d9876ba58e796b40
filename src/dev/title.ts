import type { LoadingView } from '../script/LoadingView.ts';
import { UserData } from '../services/UserData.ts';
import { pageMask } from '../shell/pages/pageMask.ts';
import { UIConfig, type ViewEntry } from '../shell/UIConfig.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { until } from './until.ts';

export async function opened<T>(entry: ViewEntry): Promise<T> {
  await until(() => UIMgr.findUI(entry));
  return UIMgr.findUI(entry) as T;
}

/** Opens the title, with or without the notes of the day. */
export async function title(areNotesRead: boolean): Promise<LoadingView> {
  const view = await opened<LoadingView>(UIConfig.LoadingView);
  // A notice pauses the game, so it must not open while the page still fades in.
  await until(() => view.btn_enter.visible && !pageMask()?.visible);
  UserData.instance.issurestartgame = areNotesRead;
  view.closebetatest.visible = !areNotesRead;
  return view;
}
