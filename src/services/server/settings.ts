import { request } from '../../engine/host/request.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { platform } from '../../shell/platform/platform.ts';

/** What differs between deployments. The page asks its own server for it, so that no built file holds a key. */
export interface Settings {
  /** Base address of the game server. */
  ServerUrl: string;
  ServerPingUrl: string;
  /** 32 characters: the cipher's key. */
  secretKey: string;
  /** Base address of the service that sends the remote switches. */
  Host: string;
  BackStageID: string;
  /** The Android shell's devices log in with it. */
  androidPassword: string;
  /** Marks a web player who has no token of his own. */
  webToken: string;
  /** The name that players copy to find the official account. */
  officialAccount: string;
  /** The QQ number under which players reach customer service. */
  customerService: string;
}

/** Where the game's requests go, below the server's address. */
export const ServerBus = 'game';

const ADDRESS = 'settings.json';

/** Where the game server is. The page that it has served itself needs no word for that. */
let home = '';

let settings: Settings | undefined;

/** The settings, or nothing while they haven't come: then nothing is sent to the server. */
export function serverSettings(): Settings | undefined {
  return settings;
}

export function useSettings(given: Settings | undefined): void {
  settings = given;
  if (!given) return;
  GameConst.Host = given.Host;
  platform().BackStageID ||= given.BackStageID;
}

export function lookForServerAt(address: string): void {
  home = address;
}

export const atServer = (file: string): string => home + file;

/** Asks for the settings unless they are there; false while the server doesn't answer. */
export function fetchSettings(): Promise<boolean> {
  return (asking ??= askForSettings().finally(() => (asking = undefined)));
}

/** Several ask for them at the start. */
let asking: Promise<boolean> | undefined;

async function askForSettings(): Promise<boolean> {
  if (settings) return true;
  const answer = await request({ url: atServer(ADDRESS) });
  const given = answer.ok ? (answer.data as Partial<Settings>) : undefined;
  if (typeof given?.secretKey === 'string') useSettings(fromHome(given as Settings));
  return settings !== undefined;
}

/** The server names its parts as it's seen from itself. */
function fromHome(given: Settings): Settings {
  const whole = (address: string) => (/^https?:/.test(address) ? address : atServer(address));
  return { ...given, ServerUrl: whole(given.ServerUrl), ServerPingUrl: whole(given.ServerPingUrl), Host: whole(given.Host) };
}
