import { storage } from '../../engine/host/storage.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { AesUtil } from './AesUtil.ts';

const key = (module: string): string => `${GameConst.uniStorageHead}_SENT_${module}`;

/**
 * Remembers what was last sent of a module. When the server's receipt gets lost, its newer version is still our own
 * older state, and must not replace what was played since.
 */
export function markSent(module: string, data: string): void {
  storage.set(key(module), AesUtil.getMD5(data));
}

export function isOwnSending(module: string, data: string | undefined): boolean {
  return !!data && storage.get(key(module)) === AesUtil.getMD5(data);
}
