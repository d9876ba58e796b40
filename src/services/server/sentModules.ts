import { storage } from '../../engine/host/storage.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { AesUtil } from './AesUtil.ts';

/** As many different states as hours without a receipt can bring. */
const MOST = 100;

const key = (module: string): string => `${GameConst.uniStorageHead}_SENT_${module}`;
const digests = (module: string): string[] => (storage.get(key(module)) ?? '').split(',');

/** Of what the player has. When it was saved differs each time. */
const digestOf = (data: string): string => AesUtil.getMD5(data.replace(/"cacheTime":\d+,?/, ''));

/**
 * Remembers what was sent of a module. When the server's receipt gets lost, its newer version is still our own older
 * state, and must not replace what was played since.
 */
export function markSent(module: string, data: string): void {
  const digest = digestOf(data);
  const others = digests(module).filter(each => each !== digest);
  storage.set(key(module), [digest, ...others].slice(0, MOST).join(','));
}

export function isOwnSending(module: string, data: string | undefined): boolean {
  return !!data && digests(module).includes(digestOf(data));
}
