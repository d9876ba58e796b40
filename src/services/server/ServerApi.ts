import { storage } from '../../engine/host/storage.ts';
import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';
import type { LoginAnswer } from '../../shell/platform/DefaultPlatform.ts';
import { platform } from '../../shell/platform/platform.ts';
import { PlatformType } from '../../shell/platform/PlatformType.ts';
import { AndroidMgr } from '../AndroidMgr.ts';
import { StoredProfile } from '../profile/StoredProfile.ts';
import { UserData } from '../UserData.ts';
import { AesUtil } from './AesUtil.ts';
import { signature } from './cipher.ts';
import { NetRequest, NOT_LOGGED_IN, type Reply, type ReplyHandler, type ReplyMode } from './NetRequest.ts';
import { ServerData, type ModuleRecord, type Save } from './ServerData.ts';
import { fetchSettings, ServerBus, serverSettings } from './settings.ts';

/** An encrypted request. It's empty if the settings with the key are missing. */
export interface RequestPackage {
  ts: number;
  data: string;
  sign: string;
}

/** The log-in request of one kind of host. */
interface Login {
  path: string;
  parameters: unknown;
  /** Reads additional values from the reply, besides the session's token. */
  keep?(payload: LoginPayload): void;
}

interface LoginPayload {
  token?: string;
  userid?: number;
}

type Completion = (isDone: boolean) => void;

const RETRY_MS = 10_000;
/** The number that web players have if the server sends none. */
const WEB_USER = 555;

/** All requests to the game server: log-in, the profile's modules, watched videos and the time. */
export class ServerApi {
  private static lastTimestamp = 0;

  /** Whether the host sends requests by GET, with all data in the URL. */
  static sendsByGet(): boolean {
    return [PlatformType.Oppo, PlatformType.Vivo, PlatformType.None].some(type => type === hostType());
  }

  /** Encrypts and signs a request. */
  static makeRequestPackage(parameters: unknown, path: string): RequestPackage {
    const settings = serverSettings();
    if (!settings) return { ts: 0, data: '', sign: '' };
    const { token } = ServerData.instance;
    const data = AesUtil.aes({ query: JSON.stringify(parameters ?? null), path, headers: token ? { 'vemb-game-user-token': token } : {} });
    const ts = ServerApi.nextTimestamp();
    return { ts, data, sign: signature(data, ts, settings.secretKey) };
  }

  static requestServerBus(request: RequestPackage, onSuccess?: ReplyHandler, onFailure?: ReplyHandler, mode?: ReplyMode): void {
    const settings = serverSettings();
    if (!settings) {
      // Asynchronous like any other answer, because the caller may not be ready yet.
      void Promise.resolve({ data: 'no settings' }).then(onFailure);
      return;
    }
    const url = `${settings.ServerUrl}${ServerBus}`;
    if (ServerApi.sendsByGet()) {
      const query = `ts=${request.ts}&data=${request.data}&sign=${request.sign}`;
      void NetRequest.requestServe(`${url}?${query}`, undefined, onSuccess, onFailure, mode, false);
    } else {
      void NetRequest.requestServe(url, request, onSuccess, onFailure, mode);
    }
  }

  /** Logs in now, and again whenever the server requires it. */
  static loginExecution(): void {
    EventMgr.instance.on(ServerData.SERVERLOGINAGAIN, ServerApi, ServerApi.againLoginExecution);
    void ServerApi.loginVerify(ServerApi.againLoginAllCache);
  }

  static async loginVerify(completion?: Completion): Promise<void> {
    if (GameConst.debug_offline && hostType() === PlatformType.None) {
      completion?.(true);
      return;
    }
    if (!(await fetchSettings())) {
      ServerData.instance.defeatHandlerLogin();
      return;
    }
    ServerApi.findLogin(login => ServerApi.sendLogin(login, completion));
  }

  /** Schedules a new log-in. Further calls before it don't add another one. */
  static againLoginExecution(): void {
    if (!timer.isWaiting(ServerApi, ServerApi.loginVerify)) timer.once(RETRY_MS, ServerApi, ServerApi.loginVerify, [ServerApi.againLoginAllCache]);
  }

  static againLoginAllCache(this: void): void {
    EventMgr.instance.event(ServerData.SERVERSETALLDATACACHE);
  }

  /** Downloads the profile's modules. Only resolves on success; a failure starts a new log-in. */
  static getBatchUserData(modules: Record<string, unknown>): Promise<void> {
    return new Promise(resolve => {
      const keep = (reply: Reply) => {
        const records = moduleRecords(reply);
        if (!records) return fail(reply);
        ServerData.instance.serverStorgeData = records;
        resolve();
      };
      const fail = ({ code }: Reply) => {
        // If the server no longer knows a stored token, it would refuse it again and again.
        if (code === NOT_LOGGED_IN && storedToken()) UserData.instance.LoginToken = '';
        ServerData.instance.defeatHandlerLogin();
      };
      ServerApi.send({ modules: Object.keys(modules) }, ServerData.GET_USERDATA, keep, fail);
    });
  }

  /** Sends modules of the profile. Resolves with the new versions, for which the server may wait until it has all modules. */
  static setBatchUserData(storages: readonly { module: string; data: string }[], save: Save): Promise<readonly ModuleRecord[]> {
    return new Promise(resolve => {
      const fail = () => {
        ServerData.instance.defeatSetCache(storages.map(each => each.module));
        resolve([]);
      };
      const keep = (reply: Reply) => {
        const records = moduleRecords(reply);
        if (!records) return fail();
        ServerData.instance.updataLocalCacheVersion(records);
        resolve(records);
      };
      ServerApi.send({ storages, save }, ServerData.SET_USERDATA, keep, fail);
    });
  }

  /** Reports that the player has watched a rewarded video. */
  static setAdTime(): void {
    const log = (reply: Reply) => GameConst.DebugLog && console.log('watched videos', payload(reply));
    ServerApi.send(null, ServerData.SET_ADTIMES, log, log);
  }

  /** Asks for the server's time. Doesn't need a log-in. */
  static async getTimestamp(handler?: ReplyHandler): Promise<void> {
    if (!(await fetchSettings())) return;
    const url = `${serverSettings()!.ServerPingUrl}ping?ts=${Math.floor(clock.now())}`;
    await NetRequest.requestServe(url, {}, handler, undefined, 1);
  }

  private static send(parameters: unknown, path: string, onSuccess?: ReplyHandler, onFailure?: ReplyHandler): void {
    ServerApi.requestServerBus(ServerApi.makeRequestPackage(parameters, path), onSuccess, onFailure);
  }

  /** A timestamp that no earlier request had: the server rejects repeated requests. */
  private static nextTimestamp(): number {
    const now = ServerData.instance.predictTimestamp();
    const wasJustUsed = now <= ServerApi.lastTimestamp && ServerApi.lastTimestamp - now < 1000;
    return (ServerApi.lastTimestamp = wasJustUsed ? ServerApi.lastTimestamp + 1 : now);
  }

  private static sendLogin(login: Login | 'has token', completion?: Completion): void {
    if (login === 'has token') {
      // Without a log-in nothing has corrected the device's clock yet. If it's wrong, the server would refuse the download.
      void ServerApi.getTimestamp().then(() => ServerApi.download(completion));
      return;
    }
    const onSuccess = (reply: Reply) => {
      const answer = payload<LoginPayload>(reply) ?? {};
      ServerData.instance.token = answer.token ?? '';
      login.keep?.(answer);
      void ServerApi.download(completion);
    };
    ServerApi.send(login.parameters, login.path, onSuccess, ServerData.instance.defeatHandlerLogin);
  }

  private static async download(completion?: Completion): Promise<void> {
    await ServerApi.getBatchUserData(ServerData.instance.userdataCacheModuleKeys);
    if (hostType() === PlatformType.None) ServerApi.keepWebPlayer();
    completion?.(true);
  }

  /** Stores a token for web players. They get none from a host, but the game needs one to recognise a known player. */
  private static keepWebPlayer(): void {
    if (storedToken()) return;
    UserData.instance.LoginToken = serverSettings()!.webToken;
    UserData.instance.LastloginTokenDate = Math.floor(clock.now());
  }

  /** Prepares the log-in for this kind of host, then calls `go`. On hosts without a log-in it's never called. */
  private static findLogin(go: (login: Login | 'has token') => void): void {
    const keepUser = ({ userid }: LoginPayload) => (UserData.instance.userId = userid ?? -1);
    switch (hostType()) {
      case PlatformType.None:
        go({
          path: ServerData.PLAT_NONE,
          parameters: { username: webAccount(), password: '' },
          keep: ({ userid = WEB_USER }) => (UserData.instance.userId = userid),
        });
        break;
      case PlatformType.Wechat:
        askHost(({ wxcode }) => {
          const token = storedToken();
          if (token) {
            ServerData.instance.token = token;
            go('has token');
            return;
          }
          const keep = (answer: LoginPayload) => {
            UserData.instance.LoginToken = answer.token ?? '';
            UserData.instance.LastloginTokenDate = Math.floor(clock.now());
            keepUser(answer);
          };
          go({ path: ServerData.WX_UID, parameters: { js_code: wxcode }, keep });
        });
        break;
      case PlatformType.Oppo:
        askHost(({ wxcode }) => go({ path: ServerData.OPPO_LOGIN, parameters: { token: wxcode } }));
        break;
      case PlatformType.Vivo:
        askHost(({ token }) => go({ path: ServerData.VIVO_LOGIN, parameters: { token } }));
        break;
      case PlatformType.Toutiao:
        askHost(({ wxcode }) => {
          const { anonymousCode, code } = wxcode as { anonymousCode: string; code: string };
          go({ path: ServerData.ZIJIE_LOGIN, parameters: { token: anonymousCode, code } });
        });
        break;
      case PlatformType.Androidxiaomi: {
        const device = AndroidMgr.sendIMei();
        // A log-in needs the device's id.
        if (device) go({ path: ServerData.ANDROID_VIVO_LOGIN, parameters: { username: device, password: serverSettings()!.androidPassword }, keep: keepUser });
        else UserData.instance.userId = -1;
        break;
      }
    }
  }
}

/** The platform's type as a number. Hosts may also give it as a text. */
const hostType = (): number => Number(platform().platType);

/** The endpoint's result is nested inside the decrypted reply. */
function payload<T>(reply: Reply): T | undefined {
  return (reply.data as { data?: T } | undefined)?.data;
}

/** Undefined if the reply isn't a list of modules. */
function moduleRecords(reply: Reply): ModuleRecord[] | undefined {
  const records = payload<unknown>(reply);
  const isRecord = (each: unknown) => typeof (each as ModuleRecord | null)?.module === 'string';
  return Array.isArray(records) && records.every(isRecord) ? (records as ModuleRecord[]) : undefined;
}

function storedToken(): string {
  return storage.get(StoredProfile.storageKey('_loginToken')) ?? '';
}

function askHost(go: (answer: LoginAnswer) => void): void {
  platform().login(answer => (answer.code === 0 ? go(answer) : ServerData.instance.defeatHandlerLogin()));
}

function webAccount(): string {
  const server = ServerData.instance;
  server.readLocalServeAccountId();
  if (!server.serveAccountId || server.serveAccountId === 'undefined') server.serveAccountId = server.randomAccountId('', 10);
  return server.serveAccountId;
}
