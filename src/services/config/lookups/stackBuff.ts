import { EventMgr } from '../../../shell/events/EventMgr.ts';
import { EventName } from '../../../shell/events/EventName.ts';
import { ConfigTables } from '../ConfigTables.ts';
import type { TableStore } from '../TableStore.ts';

export interface Stacking {
  /** The buffs that the figure has, with null for those that end. If the new one is added, it's the last entry. */
  newBuffList: (number | null)[];
  /** The existing buff that is restarted instead of adding the new one; null: none. */
  superposed: number | null;
}

/** Decides by the kinds of buffs what a new one does to the existing ones. The event `BuffTips` reports refused and replaced buffs. */
export function stackBuff(tables: TableStore, currentIds: readonly number[], newId: number): Stacking {
  const buff = (id: number) => tables.getCfgByKey(ConfigTables.buff, id);
  const kindOf = (id: number) => buff(id)?.buffType;
  const isOneOf = (kinds: readonly number[] | undefined, id: number) => kinds?.includes(kindOf(id)!) ?? false;
  const tell = (winner: number, loser: number) =>
    EventMgr.instance.event(EventName.BuffTips, [buff(winner)?.buffName ?? '', buff(loser)?.buffName ?? '']);

  const kind = kindOf(newId);
  const rules = kind === undefined ? undefined : tables.getCfgByKey(ConfigTables.effectControl, kind);

  for (const stronger of rules?.highPriority ?? []) {
    const held = currentIds.find(id => kindOf(id) === stronger);
    if (held === undefined) continue;
    tell(held, newId);
    return { newBuffList: [...currentIds], superposed: null };
  }

  const kept = currentIds.map(id => {
    if (isOneOf(rules?.lowPriority, id)) {
      tell(newId, id);
      return null;
    }
    return isOneOf(rules?.replace, id) ? null : id;
  });

  for (const same of rules?.superposition ?? []) {
    const renewed = kept.find(id => id !== null && kindOf(id) === same);
    if (renewed != null) return { newBuffList: kept, superposed: renewed };
  }
  return { newBuffList: [...kept, newId], superposed: null };
}
