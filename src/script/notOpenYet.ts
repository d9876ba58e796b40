import type { Constructor } from '../engine/core/classes.ts';
import { UIBaseView } from '../shell/UIBaseView.ts';
import { UIMgr } from '../shell/UIMgr.ts';

class NotOpenYet extends UIBaseView {
  override onAwake(): void {
    UIMgr.showTips('暂未开放');
    this.leave();
  }
}

class NothingYet extends UIBaseView {
  override onAwake(): void {
    this.leave();
  }
}

const COMING = ['DrawMainView', 'roleShopView', 'TaskMgrView', 'PanaceaView', 'SignView', 'BackPackView', 'NickNameView'];

/** Stand where home's ways lead until the screens themselves are there. Each of those takes its place by being listed. */
export const notOpenYet: Record<string, Constructor> = {
  ...Object.fromEntries(COMING.map(name => [`script/${name}`, NotOpenYet])),
  'script/GuidePropView': NothingYet,
  'script/GuideSelectRoleView': NothingYet,
};
