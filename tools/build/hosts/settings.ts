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
  /** The packages' version, such as "1.2.3". OPPO, vivo and Xiaomi only take a package if it's higher than before. */
  version: string;
  hosts: Record<HostName, HostSettings>;
}

export interface HostSettings {
  /** The game's id there; for OPPO, vivo and Xiaomi the package's name. */
  appId: string;
  ads: AdNames;
}

function fresh(): BuildSettings {
  const entries = hosts.map(({ name, form }) => [name, { appId: form === 'quickgame' ? 'com.example.quillmarsh' : '', ads: { film: '', banner: '', custom: [] } }]);
  return { server: 'http://localhost:8080/', network: 'http://localhost:8080/network/', version: '1.0.0', hosts: Object.fromEntries(entries) as BuildSettings['hosts'] };
}

/** The game appends the names of files to these addresses. Operators may have left out the last slash. */
const asFolder = (address: string): string => address.replace(/\/*$/, '/');

/** Reads the settings; the first build writes them, for the operator to fill in. */
export function readBuildSettings(file = FILE): BuildSettings {
  if (existsSync(file)) {
    const settings = { ...fresh(), ...(JSON.parse(readFileSync(file, 'utf8')) as Partial<BuildSettings>) };
    return { ...settings, server: asFolder(settings.server), network: asFolder(settings.network) };
  }
  const settings = fresh();
  writeFileSync(file, `${JSON.stringify(settings, null, 2)}\n`);
  console.log(`${file} was created. Add your addresses and ids.`);
  return settings;
}
