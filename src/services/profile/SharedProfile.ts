import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { TimeUtils } from '../../shell/TimeUtils.ts';
import { ServerData, type ModuleRecord } from '../server/ServerData.ts';
import { repeatChange, type Change } from './changes.ts';
import { forgetEarlierUploads, wasSentFromHere } from './earlierUploads.ts';
import { ProfileRules } from './ProfileRules.ts';
import { readSent, UNREADABLE } from './readStored.ts';
import { DEVICE_ONLY, storageModules } from './storageModules.ts';
import { storedFields, type FieldName } from './storedFields.ts';
import type { NumberedChange } from './UnsentChanges.ts';

/** The most devices to remember. Each browser whose data was deleted counts as a new one. */
const MOST_DEVICES = 30;

/** The events on which open screens show the profile again. */
const REFRESHING = [
  EventName.RefreshGold, EventName.RefreshDiamond, EventName.RefreshJetton, EventName.RefreshPass, EventName.AmendName, EventName.RED_POINT_REFRESH,
  EventName.REFRESH_PANEL_ITEMS,
] as const;

/** The fields with the chosen skins. */
const WORN = ['_curSkin', '_curMonsterSkin'] as const;

/** The part of `UserData` that combines this device's profile with those of the player's other devices. */
export class SharedProfile extends ProfileRules {
  /** For each of the player's devices, the number of its latest change that this profile contains. */
  lastChanges: Record<string, number> = {};

  /**
   * Compares the profile with the server's copy, as soon as both are loaded. If another device has sent a newer one, that's
   * taken over, and the changes that only this device knows are repeated on it. Then the result is sent.
   */
  readServeData(): void {
    const { unsent } = this;
    const server = ServerData.instance;
    const records = server.serverStorgeData;
    if (!records || !unsent) return;
    server.serverStorgeData = null;
    this.recordChange();
    this.checkNewDay(); // the server has just told its time
    const sent: Record<string, unknown> = Object.assign({}, ...records.map(fieldsOf));
    const known = (sent['lastChanges'] ?? {}) as Record<string, number>;
    unsent.forget(known[unsent.device] ?? 0);
    this.lastChanges = latest([...Object.entries(this.lastChanges), ...Object.entries(known), [unsent.device, unsent.last]]);
    const newer = records.filter(({ module, updatetime }) => Number(updatetime) > (server.serverCacheVersion[module] ?? 0));
    const isNewerThere = !newer.every(wasSentFromHere);
    if (isNewerThere) this.takeOver(sent, unsent.list);
    if (newer.length > 0) server.updataLocalCacheVersion(records);
    if (!isNewerThere || unsent.list.length > 0) for (const { module } of records) EventMgr.instance.event(ServerData.SERVEDATASTORAGEAREA, [module]);
  }

  /** Call it when the server has stored the profile, with the `lastChanges` that were sent. */
  forgetSent(lastChanges: Record<string, number>): void {
    if (this.unsent) this.unsent.forget(lastChanges[this.unsent.device] ?? 0);
    forgetEarlierUploads();
  }

  private takeOver(sent: Record<string, unknown>, changes: readonly NumberedChange[]): void {
    if (GameConst.DebugLog) console.log('版本号低于服务器，覆盖');
    this.setInitial('_pastDays'); // a new player's copy has none
    const fields = Object.keys(sent).filter(isShared).filter(name => this.take(name, sent[name]));
    this.checkNewDay(); // the other device may have been used yesterday
    const worn = WORN.map(name => this[name]);
    const { timeDifferenceValue } = ServerData.instance;
    for (const { change, number, day = TimeUtils.getDay(number + timeDifferenceValue) } of changes) this.repeat(change, fields.filter(name => name in change), day);
    // A skin whose purchase couldn't be repeated can't be worn.
    for (const [i, name] of WORN.entries()) if (!this.hasSkin(this[name]) && this.hasSkin(worn[i]!)) this.replace(name, worn[i]);
    this.addPlayerExp(0); // sets the level
    for (const event of REFRESHING) EventMgr.instance.event(event);
  }

  /** Takes over a field from the server. Returns false if its value is missing or damaged. */
  private take(name: FieldName, sent: unknown): boolean {
    const value = sent == null ? UNREADABLE : readSent(sent, storedFields[name].initial);
    if (value === UNREADABLE) return false;
    this.replace(name, value);
    return true;
  }

  /**
   * Repeats a change with all these fields, or not at all if it's impossible for one of them. Daily fields are compared with
   * those of the day of the change.
   */
  private repeat(change: Change, fields: readonly FieldName[], day: number): void {
    const isToday = day === TimeUtils.getDay(this._lastGameDate);
    const past = { ...this._pastDays?.[day] };
    const isPast = (name: FieldName) => !isToday && storedFields[name].isDaily;
    const values = fields.map(name => repeatChange(name, isPast(name) ? (past[name] ?? storedFields[name].initial) : this[name], change[name]));
    if (values.includes(undefined)) return;
    for (const [i, name] of fields.entries()) {
      if (isPast(name)) past[name] = values[i];
      else this.replace(name, values[i]);
    }
    if (!isToday) this.replace('_pastDays', { ...this._pastDays, [day]: past });
  }
}

/** The highest number of each device, for the devices that were used last. */
function latest(changes: readonly [device: string, number: number][]): Record<string, number> {
  const highest = new Map<string, number>();
  for (const [device, number] of changes) highest.set(device, Math.max(number, highest.get(device) ?? 0));
  return Object.fromEntries([...highest].sort(([, one], [, other]) => other - one).slice(0, MOST_DEVICES));
}

const isShared = (name: string): name is FieldName => Object.hasOwn(storedFields, name) && !DEVICE_ONLY.has(name);

/** The fields of a module from the server. Undefined if the module is unknown or its data can't be parsed. */
function fieldsOf({ module, data }: ModuleRecord): unknown {
  if (!data || !Object.hasOwn(storageModules, module)) return undefined;
  try {
    return JSON.parse(data);
  } catch {
    return undefined;
  }
}
