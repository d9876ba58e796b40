import type { Host } from './Host.ts';
import type { BuildSettings } from './settings.ts';

export const ICON = 'logo.png';
const NAME = 'Quillmarsh';
/** Xiaomi's oldest runtime that takes packages of scripts. */
const OLDEST_RUNTIME = 1308;

/** The files that describe a package to its host, by name. */
export function describePackage({ name, form, script }: Host, { hosts, version }: BuildSettings, packages: readonly string[]): Record<string, string> {
  const { appId } = hosts[name];
  const subpackages = packages.map(each => ({ name: each, root: `${each}/` }));
  const write = (value: object) => `${JSON.stringify(value, null, 2)}\n`;
  if (form === 'project') {
    return {
      // iPhones have WebGL 2 only with this option. The second name is for ByteDance.
      'game.json': write({ deviceOrientation: 'landscape', iOSHighPerformance: true, enableIOSHighPerformanceMode: true, subpackages }),
      // Switches the host's own compilers off, which would make the finished script slower.
      'project.config.json': write({ appid: appId, compileType: 'game', projectname: NAME, setting: { es6: false, minified: false, urlCheck: false } }),
    };
  }
  const [major = 1, minor = 0, patch = 0] = version.split('.').map(Number);
  const orientation = script === 'game.js' ? { deviceOrientation: 'landscape' } : { orientation: 'landscape' };
  const manifest = {
    package: appId,
    name: NAME,
    icon: `/${ICON}`,
    type: 'game',
    versionName: version,
    versionCode: major * 10_000 + minor * 100 + patch,
    minPlatformVersion: OLDEST_RUNTIME,
    ...orientation,
    config: { logLevel: 'off' },
    subpackages,
  };
  return { 'manifest.json': write(manifest) };
}
