import type { Constructor } from '../engine/core/classes.ts';
import { UIBaseView } from '../shell/UIBaseView.ts';

class NothingYet extends UIBaseView {
  override onAwake(): void {
    this.leave();
  }
}

/** Stand where home's ways lead until the screens themselves are there. Each of those takes its place by being listed. */
export const notOpenYet: Record<string, Constructor> = {
  'script/GuidePropView': NothingYet,
  'script/GuideSelectRoleView': NothingYet,
};
