import { isOwnSending } from './sentModules.ts';
import { ServerData, type ModuleRecord } from './ServerData.ts';

/**
 * Whether another device has sent a newer state of the player. The modules are judged together, for they belong together:
 * a skin lies in one, and the chips that it cost in another.
 */
export function isPlayedElsewhere(records: readonly ModuleRecord[]): boolean {
  const known = ({ module }: ModuleRecord) => ServerData.instance.serverCacheVersion[module] ?? 0;
  const isForeign = (record: ModuleRecord) => known(record) < (Number(record.updatetime) || 0) && !isOwnSending(record.module, record.data);
  if (!records.some(isForeign)) return false;
  // Of different times: the other device was interrupted while it sent. Whoever has a whole state of his own keeps it.
  const saves = new Set(records.flatMap(({ data }) => /"cacheTime":\d+/.exec(data ?? '') ?? []));
  return saves.size <= 1 || !records.every(known);
}
