import { globals } from '../engine/host/page.ts';

/** The path of a sound. The native shell has all of them in one folder and in another format. */
export const soundFile = (folder: string, file: string): string => (globals['conch'] === undefined ? `${folder}/${file}` : `appSounds/${file}`.replace('.mp3', '.ogg'));
