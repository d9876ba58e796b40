import { storage } from '../../engine/host/storage.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { AesUtil } from './AesUtil.ts';

/** The number of states to remember: enough for hours without a confirmation from the server. */
const MOST = 100;

const key = (module: string): string => `${GameConst.uniStorageHead}_SENT_${module}`;
const digests = (module: string): string[] => (storage.get(key(module)) ?? '').split(',');

/** The save time is left out, because it differs each time. */
const digestOf = (data: string): string => AesUtil.getMD5(data.replace(/"cacheTime":\d+,?/, ''));

/**
 * Remembers which states of a module were sent or received. The server's newer version may be just one of these, because a
 * confirmation was lost or another device has sent the same again. It must not replace what the player has done since.
 */
export function markKnown(module: string, data: string): void {
  const digest = digestOf(data);
  const others = digests(module).filter(each => each !== digest);
  storage.set(key(module), [digest, ...others].slice(0, MOST).join(','));
}

export function isKnownState(module: string, data: string | undefined): boolean {
  return !!data && digests(module).includes(digestOf(data));
}
