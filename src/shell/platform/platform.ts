import { globals } from '../../engine/host/page.ts';
import { getKeys } from '../numbers/values.ts';
import { DefaultPlatform } from './DefaultPlatform.ts';
import { PlatformType, type PlatformFlags } from './PlatformType.ts';

/** What only some hosts have. */
interface HostExtras {
  /** Shows a rewarded video and says whether it was watched to its end, and false after that if there was none to show. */
  playVideo?(done: (isWatched: boolean, isShown?: boolean) => void): void;
}

export type Platform = DefaultPlatform & PlatformFlags & HostExtras;

let isInstalled = false;

/** The host's object; everything that differs between hosts goes through it. */
export function platform(): Platform {
  return globals['platform'] as Platform;
}

/**
 * Makes the host's object whole: what it lacks comes from the default. What it defines stays, null and false too.
 * Runs once.
 */
export function installPlatform(): void {
  if (isInstalled) return;
  isInstalled = true;
  const defaults = new DefaultPlatform();
  const host = globals['platform'] as Record<string, unknown> | undefined;
  if (host) {
    for (const name of getKeys(defaults)) if (host[name] === undefined) host[name] = (defaults as unknown as Record<string, unknown>)[name];
  } else {
    globals['platform'] = defaults;
  }
  const flags = globals['platform'] as Record<string, unknown>;
  for (const [key, code] of Object.entries(PlatformType)) flags[`is${key}`] = flags['platType'] === code;
}

/** Puts another host's object in place: tests play several hosts in one run. */
export function changePlatform(host: Partial<Platform> | undefined): void {
  isInstalled = false;
  globals['platform'] = host;
  installPlatform();
}
