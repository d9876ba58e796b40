import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import type { AdNames, HostName } from '../../../src/hosts/Deployment.ts';
import { hosts } from './Host.ts';

const FILE = 'build-settings.json';

/** The operator's settings for the packages of all hosts. */
export interface BuildSettings {
  /** Base address of the game server. */
  server: string;
  /** Base address of the resource network. */
  network: string;
  hosts: Record<HostName, HostSettings>;
}

export interface HostSettings {
  /** The game's id there; for OPPO, vivo and Xiaomi the package's name. */
  appId: string;
  ads: AdNames;
}

function fresh(): BuildSettings {
  const entries = hosts.map(({ name, form }) => [name, { appId: form === 'quickgame' ? 'com.example.quillmarsh' : '', ads: { film: '', banner: '', custom: [] } }]);
  return { server: 'http://localhost:8080/', network: 'http://localhost:8080/network/', hosts: Object.fromEntries(entries) as BuildSettings['hosts'] };
}

/** Reads the settings; the first build writes them, for the operator to fill in. */
export function readBuildSettings(): BuildSettings {
  if (existsSync(FILE)) return JSON.parse(readFileSync(FILE, 'utf8')) as BuildSettings;
  const settings = fresh();
  writeFileSync(FILE, `${JSON.stringify(settings, null, 2)}\n`);
  console.log(`${FILE} was created. Add your addresses and ids.`);
  return settings;
}
