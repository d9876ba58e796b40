import { unguessable } from '../../engine/core/random.ts';
import { storage } from '../../engine/host/storage.ts';
import { clock } from '../../engine/time/clock.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';

declare module '../../shell/events/EventName.ts' {
  interface EventPayloads {
    /** Requests that a module of the profile is sent. */
    SERVEDATASTORAGEAREA: [module: string];
    SERVERLOGINAGAIN: [];
    SERVERSETCACHEDEFEAT: [modules: readonly string[]];
    SERVERSETALLDATACACHE: [];
    /** The player has changed the profile. */
    PROFILE_CHANGED: [];
  }
}

/** A module of the profile, as the server stores it. */
export interface ModuleRecord {
  module: string;
  /** The server's version of the module; empty if it never got one. */
  updatetime: number | string;
  /** The fields as JSON; may be empty. */
  data?: string;
}

/** Describes an upload of several modules, which the server stores together or not at all. */
export interface Save {
  id: string;
  /** The number of its modules. */
  size: number;
  /** The newest version on the server that the profile contains. If there's a newer one now, the server refuses the upload. */
  after: number;
}

const ACCOUNT_ID = '_serveAccountId';

/** The state of the connection to the game server: the log-in, the versions of the modules, and the server's time. */
export class ServerData {
  // Names of events on the event bus.
  static readonly SERVEDATASTORAGEAREA = 'SERVEDATASTORAGEAREA';
  static readonly SERVERLOGINAGAIN = 'SERVERLOGINAGAIN';
  static readonly SERVERSETCACHEDEFEAT = 'SERVERSETCACHEDEFEAT';
  static readonly SERVERSETALLDATACACHE = 'SERVERSETALLDATACACHE';
  static readonly PROFILE_CHANGED = 'PROFILE_CHANGED';

  // Names of the server's endpoints, which are inside the encrypted request.
  static readonly PLAT_NONE = 'auth/1001';
  static readonly WX_UID = 'auth/2001';
  static readonly OPPO_LOGIN = 'auth/4001';
  static readonly VIVO_LOGIN = 'auth/5001';
  static readonly ZIJIE_LOGIN = 'auth/6001';
  static readonly ANDROID_VIVO_LOGIN = 'auth/11001';
  static readonly SET_USERDATA = 'storage/set';
  static readonly GET_USERDATA = 'storage/get';
  static readonly SET_ADTIMES = 'vip/add_watch_count';
  static readonly BADWORDS_FILTRATION = 'badwords/filtration';

  static readonly instance = new ServerData();

  /** The token from the last log-in, which is sent with every request. */
  token = '';
  userdataCacheModuleKeys: Record<string, readonly string[]> = {};
  readonly serverCacheVersionPrefix = `${GameConst.uniStorageHead ? `${GameConst.uniStorageHead}_` : ''}LOCALSTAGESIGN_`;
  /** The version of each module on this device; 0: never sent or received. */
  serverCacheVersion: Record<string, number> = {};
  /** The last downloaded modules, until the profile has read them. */
  serverStorgeData: ModuleRecord[] | null = null;
  /** The server's time in its last reply; 0 before the first. */
  serveTimestamp = 0;
  /** How far the server's clock is ahead of the device's, in milliseconds. */
  timeDifferenceValue = 0;
  private $serveAccountId?: string;

  get serveAccountId(): string | undefined {
    return this.$serveAccountId;
  }

  set serveAccountId(id: string | undefined) {
    this.$serveAccountId = id;
    if (id) storage.set(ACCOUNT_ID, id);
  }

  readLocalServeAccountId(): void {
    this.$serveAccountId = storage.get(ACCOUNT_ID) ?? undefined;
  }

  readLocalCacheVersion(modules: Record<string, unknown>): void {
    for (const module of Object.keys(modules)) this.serverCacheVersion[module] = Number(storage.get(this.serverCacheVersionPrefix + module)) || 0;
  }

  updataLocalCacheVersion(records: readonly ModuleRecord[]): void {
    for (const { module, updatetime } of records) {
      const version = Number(updatetime);
      if (!version) continue;
      this.serverCacheVersion[module] = version;
      // Not stored if the device has no space for the whole profile, so that the next start takes the server's copy.
      if (storage.isSaved) storage.set(this.serverCacheVersionPrefix + module, String(version));
    }
  }

  /** Makes the server's copy replace this device's at the next comparison. */
  forgetVersions(): void {
    for (const module of Object.keys(this.serverCacheVersion)) {
      this.serverCacheVersion[module] = 0;
      storage.remove(this.serverCacheVersionPrefix + module);
    }
  }

  newSave(size: number): Save {
    return { id: this.randomAccountId('', 10), size, after: Math.max(0, ...Object.values(this.serverCacheVersion)) };
  }

  /** The server's present time, estimated from its last reply. */
  predictTimestamp(): number {
    return Math.floor(clock.now() + this.timeDifferenceValue);
  }

  /**
   * A random id: each character is a digit or a letter, equally likely. It must be unguessable, because a web player logs
   * in with nothing else.
   */
  randomAccountId(prefix: string, length: number): string {
    const draw = () => {
      if (unguessable.next() < 0.5) return String(unguessable.int(0, 9));
      const letter = String.fromCharCode(unguessable.int(0, 25) + 97);
      return unguessable.next() < 0.5 ? letter.toUpperCase() : letter;
    };
    return prefix + Array.from({ length }, draw).join('');
  }

  /** Called after a failed log-in: the game continues, and the log-in is repeated in the background. */
  readonly defeatHandlerLogin = (): void => {
    if (GameConst.DebugLog) console.warn('登录失败,临时进入游戏,稍后隐式尝试登录');
    EventMgr.instance.event(ServerData.SERVERLOGINAGAIN);
  };

  readonly defeatSetCache = (modules: readonly string[]): void => {
    if (GameConst.DebugLog) console.log('缓存失败....稍后尝试缓存');
    EventMgr.instance.event(ServerData.SERVERSETCACHEDEFEAT, [modules]);
  };
}
