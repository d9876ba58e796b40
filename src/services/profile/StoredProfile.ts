import { reportOnce } from '../../engine/core/report.ts';
import { storage } from '../../engine/host/storage.ts';
import { clock } from '../../engine/time/clock.ts';
import { wallTimer } from '../../engine/time/timer.ts';
import { EventMgr, type PlainEventKey } from '../../shell/events/EventMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { isPlayedElsewhere } from '../server/isPlayedElsewhere.ts';
import { ServerData, type ModuleRecord } from '../server/ServerData.ts';
import { LostFields } from './LostFields.ts';
import { readSent, readStored, UNREADABLE, writeStored } from './readStored.ts';
import { reunite } from './reunite.ts';
import { fieldNames, storedFields, type FieldName, type StoredProperties, type StoredValues } from './storedFields.ts';
import { DEVICE_ONLY, moduleOf, storageModules, type ModuleName } from './storageModules.ts';

const CACHE_TIME = 'cacheTime';
const CLEAR_WINDOW_MS = 20_000;

/** The fields and properties of the table; the class body adds them in a loop. */
export interface StoredProfile extends StoredValues, StoredProperties {}

/** The part of `UserData` that outlives a run: every change is stored at once, and a damaged field costs only itself. */
export class StoredProfile {
  /** Device time of the last change. */
  cacheTime = 0;
  /** For each field that was found on the device: what a new player has. */
  readonly localMap: Partial<Record<FieldName, unknown>> = {};
  /** Everything was just cleared; nothing is written for a while. */
  isClear = false;
  /** The server's copies were compared with what is here. */
  private isCompared = false;
  private readonly lost = new LostFields();

  constructor() {
    for (const name of fieldNames) Object.assign(this, { [name]: copyInitial(name) });
  }

  static storageKey(name: string): string {
    return GameConst.uniStorageHead + name;
  }

  /** Stores one field. What the device has no room for goes to the server at once. */
  cacheData(name: FieldName): void {
    const isKept = this.setData(StoredProfile.storageKey(name), this[name], true);
    if (isKept || !this.isCompared) return;
    const module = moduleOf(name);
    ServerData.instance.unkeptModules.add(module);
    EventMgr.instance.event(ServerData.SERVEDATASTORAGEAREA, [module]);
  }

  /** False when the value lives only as long as the page. */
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
    // Once compared, the server has nothing more to give back in this run.
    if (!this.isCompared) this.lost.add(lost);
  }

  /** Takes all that another device has sent since, or sends what is here. */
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

  /** Gives back from the server's copy what this device has lost. */
  recoverLost({ module, data }: ModuleRecord): void {
    const fields = parseModule(module, data) ?? {};
    for (const name of this.lost.of(module)) {
      const { initial, event } = storedFields[name];
      const kept = fields[name] == null || DEVICE_ONLY.has(name) ? UNREADABLE : readSent(fields[name], initial);
      if (kept === UNREADABLE) continue;
      const whole = reunite(name, kept, this[name], initial);
      if (writeStored(whole) === writeStored(this[name])) continue;
      this.assign(name, whole);
      this.cacheData(name);
      if (event) EventMgr.instance.event(event);
    }
    this.lost.forget(module as ModuleName);
  }

  /** Whether the server may have the better copy of a module that isn't newer there. */
  hasLost(module: string): boolean {
    return this.lost.of(module).length > 0;
  }

  /** Forgets the player on this device. */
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

  /** False when the device should have this field and can't give it. */
  private loadField(name: FieldName): boolean {
    const text = storage.get(StoredProfile.storageKey(name));
    // What has never changed isn't stored; but then the server has nothing else either.
    if (!text) return !ServerData.instance.serverCacheVersion[moduleOf(name)];
    const value = readStored(text, storedFields[name].initial);
    if (value === UNREADABLE) {
      reportOnce(`profile ${name}`, `The stored ${name} can't be read; the server may still know it.`, text.slice(0, 80));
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
    ServerData.instance.updataLocalCacheVersion([{ module, updatetime }]);
    if (GameConst.DebugLog) console.log('版本号低于服务器，覆盖', module);
  }

  private assign(name: FieldName, value: unknown): void {
    (this as Record<FieldName, unknown>)[name] = value;
  }
}

const copyInitial = (name: FieldName): unknown => structuredClone(storedFields[name].initial);

const isFieldName = (name: string): name is FieldName => Object.hasOwn(storedFields, name);

/** A record of an unknown module, or one that doesn't parse, changes nothing. */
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
