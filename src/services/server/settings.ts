import { request } from '../../engine/host/request.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { platform } from '../../shell/platform/platform.ts';

/** Settings that differ between deployments. The page loads them from its server, so that no built file contains a key. */
export interface Settings {
  /** Base URL of the game server. */
  ServerUrl: string;
  ServerPingUrl: string;
  /** The key for encryption, with 32 characters. */
  secretKey: string;
  /** Base URL of the service that sends the remote switches. */
  Host: string;
  BackStageID: string;
  /** The password with which devices in the Android shell log in. */
  androidPassword: string;
  /** The token for web players, who have none from a host. */
  webToken: string;
  /** The name that players copy to find the official account. */
  officialAccount: string;
  /** The QQ number under which players reach customer service. */
  customerService: string;
}

/** The path for the game's requests, below the server's URL. */
export const ServerBus = 'game';

const ADDRESS = 'settings.json';

/** The server's URL. Empty if the server itself has delivered the page. */
let home = '';

let settings: Settings | undefined;

/** The settings; undefined until they're loaded. Nothing can be sent to the server before that. */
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

/** Loads the settings if necessary. Returns false if the server doesn't answer. */
export function fetchSettings(): Promise<boolean> {
  return (asking ??= askForSettings().finally(() => (asking = undefined)));
}

/** The running request, which is shared by all callers. */
let asking: Promise<boolean> | undefined;

async function askForSettings(): Promise<boolean> {
  if (settings) return true;
  const answer = await request({ url: atServer(ADDRESS) });
  const given = answer.ok ? (answer.data as Partial<Settings>) : undefined;
  if (typeof given?.secretKey === 'string') useSettings(fromHome(given as Settings));
  return settings !== undefined;
}

/** Turns the server's relative URLs into absolute ones, and adds the last slash if the operator has left it out. */
function fromHome(given: Settings): Settings {
  const whole = (address: string) => (/^https?:/.test(address) ? address : atServer(address)).replace(/[^/]$/, '$&/');
  return { ...given, ServerUrl: whole(given.ServerUrl), ServerPingUrl: whole(given.ServerPingUrl), Host: whole(given.Host) };
}
