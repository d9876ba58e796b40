import type { Platform } from '../../shell/platform/platform.ts';

/** Folders that don't fit into a host's package, and their path on the CDN. */
export interface NetworkFolders {
  path: string;
  folders: readonly string[];
}

const LARGE = ['scene', 'commercializeiii', 'headIconiii', 'skinIconiii', 'cg', 'pieces'];
const ALL = [...LARGE, 'gameiii', 'game', 'bgmCDN', 'commercializeIV'];

export const networkFolders = {
  wechat: { path: 'wechat/a_202309272200/', folders: ALL },
  oppo: { path: 'oppo/2207160053/', folders: LARGE },
  others: { path: 'hosts/', folders: ALL },
} satisfies Record<string, NetworkFolders>;

/** The folders on the CDN for a mini-game host. Undefined on hosts that have all files themselves. */
export function foldersOf({ isWechat, isOppo, isQQ, isVivo, isToutiao, isXiaomi }: Platform): NetworkFolders | undefined {
  if (isWechat) return networkFolders.wechat;
  if (isOppo) return networkFolders.oppo;
  return isQQ || isVivo || isToutiao || isXiaomi ? networkFolders.others : undefined;
}
