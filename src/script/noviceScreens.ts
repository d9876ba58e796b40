// The screens of the tutorial, and of the guide through the lobby.

export { GuideSelectRoleView as 'script/GuideSelectRoleView' } from './novice/GuideSelectRoleView.ts';
export { GuidePropView as 'script/GuidePropView' } from './novice/GuidePropView.ts';
