import type { HostName } from '../../../src/hosts/Deployment.ts';
import { networkFolders, type NetworkFolders } from '../../../src/services/resources/networkFolders.ts';

/** The requirements of a mini-game host for its package. */
export interface Host {
  name: HostName;
  /** The name of the script that the host starts. */
  script: 'game.js' | 'main.js';
  /** Folders that don't fit into the package, and are downloaded later. */
  far: NetworkFolders;
  /** The size of the largest package that it accepts, in MB. */
  wholeMB: number;
  /** The maximum size of the part that's loaded before the first picture, in MB. */
  mainMB?: number;
  /** The kind of files that describe the package. */
  form: 'project' | 'quickgame';
}

const { wechat, oppo, others } = networkFolders;

export const hosts: readonly Host[] = [
  { name: 'wechat', script: 'game.js', far: wechat, wholeMB: 30, mainMB: 4, form: 'project' },
  { name: 'qq', script: 'game.js', far: others, wholeMB: 20, mainMB: 4, form: 'project' },
  { name: 'bytedance', script: 'game.js', far: others, wholeMB: 20, mainMB: 4, form: 'project' },
  { name: 'oppo', script: 'main.js', far: oppo, wholeMB: 30, form: 'quickgame' },
  { name: 'vivo', script: 'game.js', far: others, wholeMB: 34, mainMB: 4, form: 'quickgame' },
  { name: 'xiaomi', script: 'main.js', far: others, wholeMB: 30, mainMB: 4, form: 'quickgame' },
];
