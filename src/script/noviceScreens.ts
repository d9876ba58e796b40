import type { Constructor } from '../engine/core/classes.ts';
import { GuidePropView } from './novice/GuidePropView.ts';
import { GuideSelectRoleView } from './novice/GuideSelectRoleView.ts';

/** The screens of the tutorial, and of the guide through the lobby. */
export const noviceScreens: Record<string, Constructor> = {
  'script/GuideSelectRoleView': GuideSelectRoleView,
  'script/GuidePropView': GuidePropView,
};
