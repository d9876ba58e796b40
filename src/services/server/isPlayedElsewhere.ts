import { isKnownState } from './sentModules.ts';
import { ServerData, type ModuleRecord } from './ServerData.ts';

/**
 * Whether another device has sent a newer profile. All modules are judged together, because they depend on each other: a
 * skin is in one, and the chips that it cost are in another.
 */
export function isPlayedElsewhere(records: readonly ModuleRecord[]): boolean {
  const known = ({ module }: ModuleRecord) => ServerData.instance.serverCacheVersion[module] ?? 0;
  const isForeign = (record: ModuleRecord) => known(record) < (Number(record.updatetime) || 0) && !isKnownState(record.module, record.data);
  if (!records.some(isForeign)) return false;
  // Different save times mean that the other device was interrupted while sending. An incomplete profile isn't taken over
  // if this device has a complete one.
  const saves = new Set(records.flatMap(({ data }) => /"cacheTime":\d+/.exec(data ?? '') ?? []));
  return saves.size <= 1 || !records.every(known);
}
