import type { Constructor } from '../engine/core/classes.ts';
import { GuidePropView } from './novice/GuidePropView.ts';
import { GuideSelectRoleView } from './novice/GuideSelectRoleView.ts';

/** A new player's first night, and what he is shown of the lobby. */
export const noviceScreens: Record<string, Constructor> = {
  'script/GuideSelectRoleView': GuideSelectRoleView,
  'script/GuidePropView': GuidePropView,
};
