import type { AdPlace } from './HostServices.ts';

/** What the build has written into the package beside the game's script: the script itself is the same everywhere. */
export interface Deployment {
  host: HostName;
  /** Base address of the game server. */
  server: string;
  /** Base address of the resource network. */
  network: string;
  /** Folders that travel as packages of their own. */
  packages: string[];
  /** What the host's console calls its places for advertisements. Without a name there is none. */
  ads: AdNames;
}

export type HostName = 'wechat' | 'qq' | 'bytedance' | 'oppo' | 'vivo' | 'xiaomi';

export interface AdNames {
  film?: string;
  banner?: string;
  /** The screens of the lobby share four places. */
  custom?: ({ name: string } & AdPlace)[];
}

/** Where the build puts it. */
export const DEPLOYMENT_FILE = 'deployment.json';
