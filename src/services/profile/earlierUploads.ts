import { storage } from '../../engine/host/storage.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { AesUtil } from '../server/AesUtil.ts';
import type { ModuleRecord } from '../server/ServerData.ts';
import { storageModules } from './storageModules.ts';

const key = (module: string): string => `${GameConst.uniStorageHead}_SENT_${module}`;

/**
 * Whether an earlier version of the game has sent this from this device. Those versions stored digests of their uploads,
 * because the server's confirmation could get lost.
 */
export function wasSentFromHere({ module, data = '' }: ModuleRecord): boolean {
  const digest = AesUtil.getMD5(data.replace(/"cacheTime":\d+,?/, ''));
  return (storage.get(key(module)) ?? '').split(',').includes(digest);
}

/** Call it when the server has a copy from this version. */
export function forgetEarlierUploads(): void {
  for (const module of Object.keys(storageModules)) storage.remove(key(module));
}
