import { globals } from '../engine/host/page.ts';

/** Where a sound lies. The native shell carries all of them in one folder, in a form of its own. */
export const soundFile = (folder: string, file: string): string => (globals['conch'] === undefined ? `${folder}/${file}` : `appSounds/${file}`.replace('.mp3', '.ogg'));
