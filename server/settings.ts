import { randomBytes } from 'node:crypto';
import { existsSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { freshHostLogins, type HostLogin } from './hostLogins.ts';
import type { Settings } from '../src/services/server/settings.ts';

/** All that a deployment decides: what the page may know, and what stays here. */
export interface ServerSettings extends Settings {
  /** Who may reach the server: this machine only, unless told otherwise. */
  host: string;
  port: number;
  /** Signs the players' tokens; never leaves the server. */
  tokenKey: string;
  /** By host: who its players are, its own service knows. */
  hostLogins: Record<string, HostLogin>;
  /** Remote switches by code. */
  switches: Record<string, boolean>;
}

const letters = (count: number): string => randomBytes(count).toString('base64url').slice(0, count);

function fresh(): ServerSettings {
  return {
    host: '127.0.0.1',
    port: 8080,
    // The page's own server answers under the same address, in these folders.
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

/** Reads the settings; at the first start writes them with fresh keys, for nobody else to read. */
export function readSettings(file: string): ServerSettings {
  const text = existsSync(file) ? readFileSync(file, 'utf8') : '';
  // An empty file is what a full disk has left of a first start.
  if (text) return { ...fresh(), ...parse(file, text) };
  const settings = fresh();
  writeWhole(file, `${JSON.stringify(settings, null, 2)}\n`);
  return settings;
}

function parse(file: string, text: string): Partial<ServerSettings> {
  try {
    return JSON.parse(text) as Partial<ServerSettings>;
  } catch (error) {
    throw new Error(`${file} is no valid JSON. Mend it, or delete it to begin with fresh keys.`, { cause: error });
  }
}

/** The whole text or no file. */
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

/** What the page needs to speak to this server. */
export function pageSettings(settings: ServerSettings): Settings {
  const { ServerUrl, ServerPingUrl, Host, BackStageID, secretKey, androidPassword, webToken, officialAccount, customerService } = settings;
  return { ServerUrl, ServerPingUrl, Host, BackStageID, secretKey, androidPassword, webToken, officialAccount, customerService };
}
