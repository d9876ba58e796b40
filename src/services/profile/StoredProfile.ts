import { reportOnce } from '../../engine/core/report.ts';
import { storage } from '../../engine/host/storage.ts';
import { clock } from '../../engine/time/clock.ts';
import { wallTimer } from '../../engine/time/timer.ts';
import { EventMgr, type PlainEventKey } from '../../shell/events/EventMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { TimeUtils } from '../../shell/TimeUtils.ts';
import { ServerData } from '../server/ServerData.ts';
import { changeOf, type Change } from './changes.ts';
import { copyData } from './copyData.ts';
import { forgetEarlierUploads } from './earlierUploads.ts';
import { readStored, UNREADABLE, writeStored } from './readStored.ts';
import { DEVICE_ONLY } from './storageModules.ts';
import { fieldNames, storedFields, type FieldName, type StoredProperties, type StoredValues } from './storedFields.ts';
import { UnsentChanges } from './UnsentChanges.ts';

const CACHE_TIME = 'cacheTime';
const CLEAR_WINDOW_MS = 20_000;

/** The fields of `storedFields` and their properties. They're defined in a loop in the class body. */
export interface StoredProfile extends StoredValues, StoredProperties {}

/** The stored part of `UserData`. Every change is stored at once. If a stored field is damaged, only that field is lost. */
export class StoredProfile {
  /** Device time of the last change. */
  cacheTime = 0;
  /** The initial values of all fields that were found on the device. */
  readonly localMap: Partial<Record<FieldName, unknown>> = {};
  /** Whether the profile has just been deleted. Nothing is stored for a while then. */
  isClear = false;
  /** Undefined until the profile was loaded from the device. */
  protected unsent?: UnsentChanges;
  /** The fields that have changed since the last call of `recordChange`, and the values of all fields at that time. */
  private readonly changed = new Set<FieldName>();
  private readonly recorded: Partial<Record<FieldName, unknown>> = {};

  constructor() {
    for (const name of fieldNames) this.assign(name, copyInitial(name));
  }

  static storageKey(name: string): string {
    return GameConst.uniStorageHead + name;
  }

  /** Stores a field that the player has changed. */
  cacheData(name: FieldName): void {
    if (this.changed.size === 0) void Promise.resolve().then(() => this.recordChange());
    this.changed.add(name);
    this.store(name);
  }

  /** Returns false if the value couldn't be stored. */
  setData(key: string, value: unknown, marksTime = false): boolean {
    if (GameConst.banDataSave || this.isClear) return true;
    if (marksTime) this.updateCacheTime();
    return storage.set(key, writeStored(value));
  }

  updateCacheTime(): void {
    this.cacheTime = Math.floor(clock.now());
    storage.set(CACHE_TIME, String(this.cacheTime));
  }

  loadLocalCache(): void {
    this.recordChange();
    this.unsent ??= UnsentChanges.load();
    // Earlier versions of the game only stored fields that had changed, and never this one.
    const wasWhole = this.unsent !== undefined || storage.get(StoredProfile.storageKey('_pastDays')) !== null;
    const lost = fieldNames.filter(name => !this.loadField(name, wasWhole));
    // Makes the server's copy replace this one, whatever its version is and whichever device has sent it.
    if (lost.length > 0) {
      ServerData.instance.forgetVersions();
      forgetEarlierUploads();
    }
    if (this.unsent) return;
    this.unsent = UnsentChanges.start();
    // From now on, a field that isn't stored has been lost.
    for (const name of fieldNames) if (storage.get(StoredProfile.storageKey(name)) === null) this.store(name);
  }

  /** Deletes the profile on this device. */
  clearData(): void {
    if (this.isClear) return;
    storage.clear();
    this.unsent = undefined;
    for (const name of Object.keys(this.localMap) as FieldName[]) this.assign(name, copyInitial(name));
    this.updateCacheTime();
    this.isClear = true;
    wallTimer.once(CLEAR_WINDOW_MS, this, () => (this.isClear = false));
  }

  protected readCacheTime(): void {
    this.cacheTime = Number(storage.get(CACHE_TIME)) || 0;
  }

  /**
   * Records everything that has changed since the last call as one change. It's called after each action of the player, so
   * that a purchase and its price always stay together.
   */
  protected recordChange(): void {
    const change: Change = {};
    for (const name of this.changed) {
      const part = changeOf(name, this.recorded[name], this[name]);
      if (part !== undefined && !DEVICE_ONLY.has(name)) change[name] = part;
      this.recorded[name] = copyData(this[name]);
    }
    this.changed.clear();
    const names = Object.keys(change) as FieldName[];
    if (!this.unsent || names.length === 0) return;
    this.unsent.add(change, this._lastGameDate === -1 ? undefined : TimeUtils.getDay(this._lastGameDate));
    // Today's counters change all the time during a match. They're sent at its end, together with the rewards.
    if (names.some(name => !storedFields[name].isDaily)) EventMgr.instance.event(ServerData.PROFILE_CHANGED);
  }

  /** Sets and stores a field without recording a change by the player. */
  protected replace(name: FieldName, value: unknown): void {
    this.recordChange();
    this.assign(name, value);
    this.store(name);
  }

  protected setInitial(name: FieldName): void {
    this.replace(name, copyInitial(name));
  }

  /** Stores a field. If the device has no space left, its copy is incomplete, so the next start takes the server's. */
  private store(name: FieldName): void {
    if (!this.setData(StoredProfile.storageKey(name), this[name], true)) ServerData.instance.forgetVersions();
  }

  /** Returns false if the field was stored before but can't be read. */
  private loadField(name: FieldName, wasWhole: boolean): boolean {
    const text = storage.get(StoredProfile.storageKey(name));
    if (!text) return text !== null || !wasWhole;
    const value = readStored(text, storedFields[name].initial);
    if (value === UNREADABLE) {
      reportOnce(`profile ${name}`, `The stored ${name} can't be read; the server may still have it.`, text.slice(0, 80));
      return false;
    }
    this.localMap[name] ??= copyInitial(name);
    this.assign(name, value);
    return true;
  }

  private assign(name: FieldName, value: unknown): void {
    (this as Record<FieldName, unknown>)[name] = value;
    this.recorded[name] = copyData(value);
  }
}

const copyInitial = (name: FieldName): unknown => copyData(storedFields[name].initial);

for (const name of fieldNames) {
  const { property, isReadOnly, event } = storedFields[name] as { property?: string; isReadOnly?: boolean; event?: PlainEventKey };
  if (!property) continue;
  Object.defineProperty(StoredProfile.prototype, property, {
    get(this: StoredProfile) {
      return this[name];
    },
    set: isReadOnly
      ? undefined
      : function (this: StoredProfile, value: unknown) {
          (this as Record<FieldName, unknown>)[name] = value;
          this.cacheData(name);
          if (event) EventMgr.instance.event(event);
        },
  });
}
