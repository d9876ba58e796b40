import type { AdPlace } from './HostServices.ts';

/** The settings that the build writes into a host's package. The game's script is the same in all packages. */
export interface Deployment {
  host: HostName;
  /** Base URL of the game server. */
  server: string;
  /** Base URL of the CDN. */
  network: string;
  /** Folders that are packages of their own. */
  packages: string[];
  /** The ids of the advertisements, as the host's console shows them. Kinds without an id aren't shown. */
  ads: AdNames;
}

export type HostName = 'wechat' | 'qq' | 'bytedance' | 'oppo' | 'vivo' | 'xiaomi';

export interface AdNames {
  film?: string;
  banner?: string;
  /** For the home screen, matches, the screens before a match, and the results. */
  custom?: (({ name: string } & AdPlace) | null)[];
}

/** The file's place in the package. */
export const DEPLOYMENT_FILE = 'deployment.json';
