import { globals } from '../../engine/host/page.ts';
import { getKeys } from '../numbers/values.ts';
import { DefaultPlatform } from './DefaultPlatform.ts';
import { PlatformType, type PlatformFlags } from './PlatformType.ts';

/** Features that only some hosts have. */
interface HostExtras {
  /** Shows a rewarded video. `isWatched`: it was watched to its end. `isShown` is false if there was none to show. */
  playVideo?(done: (isWatched: boolean, isShown?: boolean) => void): void;
}

export type Platform = DefaultPlatform & PlatformFlags & HostExtras;

let isInstalled = false;

/** The host's object, which provides everything that differs between hosts. */
export function platform(): Platform {
  return globals['platform'] as Platform;
}

/**
 * Completes the host's object with the defaults. Values that the host defines are kept, even null and false. Only the
 * first call has an effect.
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

/** Replaces the host's object, so that tests can run on several hosts. */
export function changePlatform(host: Partial<Platform> | undefined): void {
  isInstalled = false;
  globals['platform'] = host;
  installPlatform();
}
