import { storage } from '../../engine/host/storage.ts';
import { timer, wallTimer } from '../../engine/time/timer.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { copyData } from '../profile/copyData.ts';
import { DEVICE_ONLY, storageModules, type ModuleName } from '../profile/storageModules.ts';
import { UserData } from '../UserData.ts';
import { ServerApi } from './ServerApi.ts';
import { ServerData } from './ServerData.ts';

type Snapshot = Record<string, unknown>;

const RETRY_MS = 120_000;
/** The delay before a change is sent, so that several changes need only one request. */
const COLLECT_MS = 1000;

/** Exchanges the profile's modules with the server. `UserData.readServeData` decides whether to send or to take over. */
export class CacheMgr {
  static readonly instance = new CacheMgr();

  readonly moduleKeys = storageModules;
  /** The modules to send at the end of this frame. */
  private cachePackage: Record<string, Snapshot> = {};
  private readonly defaultTime = RETRY_MS;
  /** Resolves when the last upload has succeeded or failed. */
  private sending = Promise.resolve();

  init(): void {
    ServerData.instance.userdataCacheModuleKeys = this.moduleKeys;
    ServerData.instance.readLocalCacheVersion(this.moduleKeys);
    EventMgr.instance.on(ServerData.SERVEDATASTORAGEAREA, this, this.setCache);
    EventMgr.instance.on(ServerData.SERVERSETCACHEDEFEAT, this, this.addDefaultCache);
    EventMgr.instance.on(ServerData.SERVERSETALLDATACACHE, this, this.setVersionCache);
    EventMgr.instance.on(ServerData.PROFILE_CHANGED, this, this.collectChanges);
  }

  /** Sends a module at the end of this frame. Modules depend on each other, so all of them must be sent in the same frame. */
  setCache(module: string): void {
    if (Object.hasOwn(this.moduleKeys, module)) this.addPackageCache(this.getCacheData(module));
  }

  getCacheData(module: string): Record<string, Snapshot> {
    const sent = (this.moduleKeys[module as ModuleName] ?? []).filter(name => !DEVICE_ONLY.has(name));
    return { [module]: copyData(Object.fromEntries(sent.map(name => [name, UserData.instance[name]]))) };
  }

  addPackageCache(snapshots: Record<string, Snapshot>): void {
    Object.assign(this.cachePackage, snapshots);
    timer.callLater(this, this.setPackageCache);
  }

  /** Sends the collected modules. */
  setPackageCache(): void {
    const storages = Object.entries(this.cachePackage).map(([module, snapshot]) => ({ module, data: JSON.stringify(snapshot) }));
    this.cachePackage = {};
    // If the player has moved to another tab, only that tab sends the profile.
    if (storages.length === 0 || storage.isFrozen) return;
    this.sending = this.send(storages);
  }

  private async send(storages: readonly { module: string; data: string }[]): Promise<void> {
    const { lastChanges } = UserData.instance;
    const save = ServerData.instance.newSave(storages.length);
    // Requests by GET must be short, so each module is sent alone.
    const requests = ServerApi.sendsByGet() ? storages.map(each => [each]) : [storages];
    const stored = await Promise.all(requests.map(each => ServerApi.setBatchUserData(each, save)));
    if (stored.flat().length === storages.length) UserData.instance.forgetSent(lastChanges);
    // A server that was restarted meanwhile waits for the first modules, which it has forgotten.
    else this.addDefaultCache();
  }

  /** Schedules another try after a failed upload. */
  addDefaultCache(): void {
    if (!timer.isWaiting(this, this.carryDefaultCache)) timer.once(this.defaultTime, this, this.carryDefaultCache);
  }

  /** Tries again. It first compares the profiles, because another device may have sent its own meanwhile. */
  carryDefaultCache(): void {
    void this.syncWithServer();
  }

  /** Compares the profile with the server's copy. Called after each log-in, when that has been downloaded. */
  setVersionCache(): void {
    UserData.instance.readServeData();
  }

  /** Schedules a synchronisation. It uses real time, so that it also works while the game is paused. */
  private collectChanges(): void {
    if (!wallTimer.isWaiting(this, this.syncWithServer)) wallTimer.once(COLLECT_MS, this, this.syncWithServer);
  }

  /** Downloads the server's copy and compares it with this device's. */
  async syncWithServer(): Promise<void> {
    if (!ServerData.instance.token) return;
    const { sending } = this;
    await sending;
    await ServerApi.getBatchUserData(this.moduleKeys);
    // If another upload has begun meanwhile, the downloaded copy is outdated.
    if (this.sending === sending) UserData.instance.readServeData();
    else this.collectChanges();
  }
}
