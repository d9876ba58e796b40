import { storage } from '../../engine/host/storage.ts';
import { timer } from '../../engine/time/timer.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { copyData } from '../profile/copyData.ts';
import { DEVICE_ONLY, storageModules, type ModuleName } from '../profile/storageModules.ts';
import { UserData } from '../UserData.ts';
import { isPlayedElsewhere } from './isPlayedElsewhere.ts';
import { ServerApi } from './ServerApi.ts';
import { ServerData } from './ServerData.ts';
import { markKnown } from './sentModules.ts';

type Snapshot = Record<string, unknown>;

const RETRY_MS = 120_000;

/** Sends the profile's modules to the server. All changes of one frame are sent together. */
export class CacheMgr {
  static readonly instance = new CacheMgr();

  readonly moduleKeys = storageModules;
  /** The modules to send at the end of this frame. */
  private cachePackage: Record<string, Snapshot> = {};
  /** Modules whose sending failed. They're sent again later. */
  private readonly defaultModule = new Set<string>();
  private readonly defaultTime = RETRY_MS;
  private defaultTimerState = false;

  init(): void {
    ServerData.instance.userdataCacheModuleKeys = this.moduleKeys;
    ServerData.instance.readLocalCacheVersion(this.moduleKeys);
    EventMgr.instance.on(ServerData.SERVEDATASTORAGEAREA, this, this.setCache);
    EventMgr.instance.on(ServerData.SERVERSETCACHEDEFEAT, this, this.addDefaultCache);
    EventMgr.instance.on(ServerData.SERVERSETALLDATACACHE, this, this.setVersionCache);
  }

  /** Sends all modules whenever one changes, because they depend on each other: a purchase is in one, its price in another. */
  setCache(module: string): void {
    const modules = Object.keys(this.moduleKeys);
    // While fields are missing here, the server's copy is better and must not be overwritten. The next log-in downloads
    // it.
    if (!modules.includes(module) || modules.some(each => UserData.instance.hasLost(each))) return;
    for (const each of modules) this.addPackageCache(this.getCacheData(each));
  }

  /** The fields of a module. `cacheTime` shows later which modules were saved together. */
  getCacheData(module: string): Record<string, Snapshot> {
    const fields = [...(this.moduleKeys[module as ModuleName] ?? []), 'cacheTime' as const];
    const sent = fields.filter(name => !DEVICE_ONLY.has(name));
    return { [module]: copyData(Object.fromEntries(sent.map(name => [name, UserData.instance[name]]))) };
  }

  addPackageCache(snapshots: Record<string, Snapshot>): void {
    Object.assign(this.cachePackage, snapshots);
    timer.callLater(this, this.setPackageCache);
  }

  setPackageCache(): void {
    const storages = Object.entries(this.cachePackage).map(([module, snapshot]) => ({ module, data: JSON.stringify(snapshot) }));
    this.cachePackage = {};
    // If the player has moved to another tab, only that tab sends the profile.
    if (storages.length === 0 || storage.isFrozen) return;
    for (const { module, data } of storages) if (!ServerData.instance.unsavedModules.has(module)) markKnown(module, data);
    // Requests by GET must be short, so each module is sent alone.
    if (ServerApi.sendsByGet()) for (const each of storages) ServerApi.setBatchUserData([each]);
    else ServerApi.setBatchUserData(storages);
  }

  addDefaultCache(modules: readonly string[]): void {
    for (const module of modules) this.defaultModule.add(module);
    if (this.defaultTimerState) return;
    this.defaultTimerState = true;
    timer.once(this.defaultTime, this, this.carryDefaultCache);
  }

  /** Sends them again, unless the player has moved to another device meanwhile. */
  async carryDefaultCache(): Promise<void> {
    const modules = [...this.defaultModule];
    this.defaultModule.clear();
    this.defaultTimerState = false;
    await ServerApi.getBatchUserData(this.moduleKeys);
    if (isPlayedElsewhere(ServerData.instance.serverStorgeData ?? [])) return;
    for (const module of modules) this.setCache(module);
  }

  /** Compares this device's profile with the server's, as after a log-in. */
  async syncWithServer(): Promise<void> {
    if (!ServerData.instance.token) return;
    await ServerApi.getBatchUserData(this.moduleKeys);
    this.setVersionCache();
  }

  /** After a repeated log-in: sends the profile, unless another device has sent a newer one. That one is taken over at the next start. */
  setVersionCache(): void {
    const records = ServerData.instance.serverStorgeData ?? [];
    if (isPlayedElsewhere(records)) return;
    for (const record of records) UserData.instance.recoverLost(record);
    for (const { module } of records) this.setCache(module);
  }
}
