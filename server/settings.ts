import { randomBytes } from 'node:crypto';
import { existsSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { freshHostLogins, type HostLogin } from './hostLogins.ts';
import type { Settings } from '../src/services/server/settings.ts';

/** All settings of a deployment. `pageSettings` selects those that the page may know. */
export interface ServerSettings extends Settings {
  /** The network address to listen on. By default only this machine can reach the server. */
  host: string;
  port: number;
  /** Signs the players' tokens; never leaves the server. */
  tokenKey: string;
  /** The settings for log-ins from each host. */
  hostLogins: Record<string, HostLogin>;
  /** Remote switches by code. */
  switches: Record<string, boolean>;
}

const letters = (count: number): string => randomBytes(count).toString('base64url').slice(0, count);

function fresh(): ServerSettings {
  return {
    host: '127.0.0.1',
    port: 8080,
    // Relative to the page's own address.
    ServerUrl: 'quillmarsh4/',
    ServerPingUrl: 'quillmarsh4/',
    Host: 'backstage/',
    BackStageID: '10000001',
    secretKey: letters(32),
    androidPassword: letters(20),
    webToken: letters(5),
    officialAccount: 'Quillmarsh',
    customerService: '000000000',
    tokenKey: letters(43),
    hostLogins: freshHostLogins(),
    switches: { banner: false, gxhd: false, wwcp: false, open1: false, zbzcp: false, dczcp: false, yxz: false },
  };
}

/** Reads the settings. At the first start it creates the file with new keys, readable only by its owner. */
export function readSettings(file: string): ServerSettings {
  const text = existsSync(file) ? readFileSync(file, 'utf8') : '';
  // A full disk at the first start can leave an empty file.
  if (text) return { ...fresh(), ...parse(file, text) };
  const settings = fresh();
  writeWhole(file, `${JSON.stringify(settings, null, 2)}\n`);
  return settings;
}

function parse(file: string, text: string): Partial<ServerSettings> {
  try {
    return JSON.parse(text) as Partial<ServerSettings>;
  } catch (error) {
    throw new Error(`${file} isn't valid JSON. Correct it, or delete it to start with new keys.`, { cause: error });
  }
}

/** Writes the whole file or, if that fails, none. */
function writeWhole(file: string, text: string): void {
  const beside = `${file}.new`;
  try {
    writeFileSync(beside, text, { mode: 0o600, flush: true });
    renameSync(beside, file);
  } catch (error) {
    rmSync(beside, { force: true });
    throw error;
  }
}

/** The settings that the page needs. */
export function pageSettings(settings: ServerSettings): Settings {
  const { ServerUrl, ServerPingUrl, Host, BackStageID, secretKey, androidPassword, webToken, officialAccount, customerService } = settings;
  return { ServerUrl, ServerPingUrl, Host, BackStageID, secretKey, androidPassword, webToken, officialAccount, customerService };
}
