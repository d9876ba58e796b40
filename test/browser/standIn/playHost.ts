import { mkdtemp, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium as launcher, type Browser } from 'playwright-core';
import { listen } from '../../../server/listen.ts';
import { HostAccounts } from '../../../server/testingHosts.ts';
import type { HostName } from '../../../src/hosts/Deployment.ts';
import { BROWSER_FLAGS, chromium } from '../../../tools/browser.ts';
import { buildGame } from '../../../tools/build/hosts/buildGame.ts';
import { hosts } from '../../../tools/build/hosts/Host.ts';
import { packHost } from '../../../tools/build/hosts/packHost.ts';
import type { BuildSettings } from '../../../tools/build/hosts/settings.ts';
import { serveProject, type ServedProject } from './serveProject.ts';

export interface PlayedHosts {
  browser: Browser;
  /** The address at which a host's stand-in runs the game. */
  addressOf(host: HostName): string;
  close(): Promise<void>;
}

/** Builds the game for these hosts. Starts a stand-in for each host, a game server and a resource network. */
export async function playHosts(names: readonly HostName[]): Promise<PlayedHosts> {
  const folder = await mkdtemp(join(tmpdir(), 'quillmarsh-'));
  const game = await buildGame(join(folder, 'game'), 'src/dev/startTriedMiniGame.ts');
  const accounts = new HostAccounts();
  await accounts.open();
  await writeFile(join(folder, 'settings.json'), JSON.stringify({ hostLogins: accounts.logins }));
  const server = await listen({ pages: { serve: (_path, _request, response) => response.writeHead(404).end() }, data: folder, settingsFile: join(folder, 'settings.json'), port: 0 });
  const served = new Map<HostName, ServedProject>();
  for (const name of names) {
    const host = hosts.find(each => each.name === name)!;
    const project = await serveProject(join(folder, name), join(folder, 'network'));
    served.set(name, project);
    const ads = { film: 'film', banner: 'banner', custom: [0, 1, 2, 3].map(slot => ({ name: `custom ${slot}`, left: 0, top: 100 * slot })) };
    const settings = { server: server.address, network: `${project.address}network/`, version: '1.2.3', hosts: { [name]: { appId: 'tried', ads } } as BuildSettings['hosts'] };
    await packHost(host, game, settings, folder);
  }
  const browser = await launcher.launch({ executablePath: chromium(), args: BROWSER_FLAGS });
  return {
    browser,
    addressOf: name => `${served.get(name)!.address}?host=${name}&script=${hosts.find(each => each.name === name)!.script}`,
    close: async () => {
      await browser.close();
      for (const project of served.values()) project.close();
      await server.close();
      accounts.close();
      await rm(folder, { recursive: true, force: true });
    },
  };
}
