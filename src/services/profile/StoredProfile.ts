import { reportOnce } from '../../engine/core/report.ts';
import { storage } from '../../engine/host/storage.ts';
import { clock } from '../../engine/time/clock.ts';
import { wallTimer } from '../../engine/time/timer.ts';
import { EventMgr, type PlainEventKey } from '../../shell/events/EventMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { isPlayedElsewhere } from '../server/isPlayedElsewhere.ts';
import { markKnown } from '../server/sentModules.ts';
import { ServerData, type ModuleRecord } from '../server/ServerData.ts';
import { copyData } from './copyData.ts';
import { LostFields } from './LostFields.ts';
import { readSent, readStored, UNREADABLE, writeStored } from './readStored.ts';
import { mergeField } from './mergeField.ts';
import { fieldNames, storedFields, type FieldName, type StoredProperties, type StoredValues } from './storedFields.ts';
import { DEVICE_ONLY, moduleOf, storageModules, type ModuleName } from './storageModules.ts';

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
  /** The profile has just been deleted, so nothing is stored for a while. */
  isClear = false;
  /** Whether the profile was read from the device. Until then it's a new player's, which must not be sent. */
  isLoaded = false;
  /** Whether the server's copies were compared with this device since the page was loaded. */
  private isCompared = false;
  private readonly lost = new LostFields();

  constructor() {
    for (const name of fieldNames) Object.assign(this, { [name]: copyInitial(name) });
  }

  static storageKey(name: string): string {
    return GameConst.uniStorageHead + name;
  }

  /** Stores a field. If the device has no space left, the server gets it at once. */
  cacheData(name: FieldName): void {
    const isKept = this.setData(StoredProfile.storageKey(name), this[name], true);
    if (isKept || !this.isCompared) return;
    const module = moduleOf(name);
    ServerData.instance.unsavedModules.add(module);
    EventMgr.instance.event(ServerData.SERVEDATASTORAGEAREA, [module]);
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
    this.lost.load();
    const lost = fieldNames.filter(name => !this.loadField(name));
    // After the comparison the server has nothing more to restore.
    if (!this.isCompared) this.lost.add(lost);
    this.isLoaded = true;
  }

  /** Takes over the server's copy if another device has sent a newer one. Otherwise sends this device's. */
  readServeData(): void {
    const server = ServerData.instance;
    const records = server.serverStorgeData;
    if (!records) return;
    server.serverStorgeData = null;
    this.isCompared = true;
    const isNewerThere = isPlayedElsewhere(records);
    for (const record of records) {
      if (isNewerThere && record.updatetime) this.takeModule(record);
      else this.recoverLost(record);
    }
    for (const { module, updatetime } of records) if (!isNewerThere || !updatetime) EventMgr.instance.event(ServerData.SERVEDATASTORAGEAREA, [module]);
  }

  /** Restores lost fields from the server's copy. */
  recoverLost({ module, data }: ModuleRecord): void {
    const fields = parseModule(module, data) ?? {};
    for (const name of this.lost.of(module)) {
      const { initial, event } = storedFields[name];
      const kept = fields[name] == null || DEVICE_ONLY.has(name) ? UNREADABLE : readSent(fields[name], initial);
      if (kept === UNREADABLE) continue;
      const whole = mergeField(name, kept, this[name], initial);
      if (writeStored(whole) === writeStored(this[name])) continue;
      this.assign(name, whole);
      this.cacheData(name);
      if (event) EventMgr.instance.event(event);
    }
    this.lost.forget(module as ModuleName);
  }

  /** Whether fields of this module are lost here, so that the server's copy is needed even if it isn't newer. */
  hasLost(module: string): boolean {
    return this.lost.of(module).length > 0;
  }

  /** Deletes the profile on this device. */
  clearData(): void {
    if (this.isClear) return;
    storage.clear();
    for (const name of Object.keys(this.localMap) as FieldName[]) this.assign(name, copyInitial(name));
    this.updateCacheTime();
    this.isClear = true;
    wallTimer.once(CLEAR_WINDOW_MS, this, () => (this.isClear = false));
  }

  protected readCacheTime(): void {
    this.cacheTime = Number(storage.get(CACHE_TIME)) || 0;
  }

  /** Returns false if the field was stored before but can't be read. */
  private loadField(name: FieldName): boolean {
    const text = storage.get(StoredProfile.storageKey(name));
    // Fields that never changed aren't stored. They're only lost if the server has a copy of the module.
    if (!text) return !ServerData.instance.serverCacheVersion[moduleOf(name)];
    const value = readStored(text, storedFields[name].initial);
    if (value === UNREADABLE) {
      reportOnce(`profile ${name}`, `The stored ${name} can't be read; the server may still have it.`, text.slice(0, 80));
      return false;
    }
    this.localMap[name] ??= copyInitial(name);
    this.assign(name, value);
    return true;
  }

  private takeModule({ module, updatetime, data }: ModuleRecord): void {
    const fields = parseModule(module, data);
    if (!fields) return;
    for (const [name, sent] of Object.entries(fields)) {
      if (!isFieldName(name) || sent == null || DEVICE_ONLY.has(name)) continue;
      const value = readSent(sent, storedFields[name].initial);
      if (value === UNREADABLE) continue;
      this.assign(name, value);
      this.cacheData(name);
    }
    this.lost.forget(module as ModuleName);
    if (data && !ServerData.instance.unsavedModules.has(module)) markKnown(module, data);
    ServerData.instance.updataLocalCacheVersion([{ module, updatetime }]);
    if (GameConst.DebugLog) console.log('版本号低于服务器，覆盖', module);
  }

  private assign(name: FieldName, value: unknown): void {
    (this as Record<FieldName, unknown>)[name] = value;
  }
}

const copyInitial = (name: FieldName): unknown => copyData(storedFields[name].initial);

const isFieldName = (name: string): name is FieldName => Object.hasOwn(storedFields, name);

/** Undefined if the module is unknown or its data can't be parsed. */
function parseModule(module: string, data: string | undefined): Record<string, unknown> | undefined {
  if (!Object.hasOwn(storageModules, module)) return undefined;
  try {
    const fields: unknown = data ? JSON.parse(data) : {};
    return typeof fields === 'object' && fields !== null ? (fields as Record<string, unknown>) : undefined;
  } catch {
    return undefined;
  }
}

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
