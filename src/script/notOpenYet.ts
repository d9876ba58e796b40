import type { Constructor } from '../engine/core/classes.ts';
import { UIBaseView } from '../shell/UIBaseView.ts';

/** Opens and is gone. */
class NothingYet extends UIBaseView {
  override onAwake(): void {
    this.leave();
  }
}

/** A new player's guides stand here until they are there. Each takes its place by being listed. */
export const notOpenYet: Record<string, Constructor> = {
  'script/GuidePropView': NothingYet,
  'script/GuideSelectRoleView': NothingYet,
};
