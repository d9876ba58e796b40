import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import '../../test/readFiles.ts';
import { loader } from '../../src/engine/assets/Loader.ts';
import { freshEngine, steps } from '../../src/engine/testing.ts';
import { FRAME_MS } from '../../src/engine/time/frames.ts';
import { stage } from '../../src/engine/stage/stage.ts';
import { Main } from '../../src/main.ts';
import { mapFiles } from '../../src/match/matchFiles.ts';
import { ServerData } from '../../src/services/server/ServerData.ts';
import { UserData } from '../../src/services/UserData.ts';
import { changePlatform } from '../../src/shell/platform/platform.ts';
import { PlatformType } from '../../src/shell/platform/PlatformType.ts';
import { UIConfig } from '../../src/shell/UIConfig.ts';
import { UIMgr } from '../../src/shell/UIMgr.ts';
import { downloadSize } from '../build/packFiles.ts';
import { Connection, PHONE, WIRE } from './Connection.ts';

/** What a player has downloaded, and how long they had to wait only because of that. */
export interface Fetched {
  requests: number;
  bytes: number;
  seconds: number;
}

const LONGEST_S = 120;
/** The page with its scripts and the title's letters, and the fonts that are loaded while the title is shown. */
const OF_PAGE = /^(index\.html|assets\/(index|rolldown-runtime)-.*\.js|assets\/titleLetters-.*\.woff2)$/;
const FONTS = /^assets\/otherLetters-.*\.woff2$/;
/** Number of requests to the game server: settings, switches, log-in and profile. Their bytes hardly count. */
const ANSWERS = 4;

async function bytesOf(folder: string, pattern: RegExp): Promise<number[]> {
  const names = ['index.html', ...readdirSync(join(folder, 'assets')).map(name => `assets/${name}`)].filter(name => pattern.test(name));
  return Promise.all(names.map(name => downloadSize(name, readFileSync(join(folder, name)))));
}

const sum = (sizes: readonly number[]) => sizes.reduce((total, size) => total + size, 0);

/**
 * Measures a new player's visit on a phone's connection, with taps as early as possible: up to the title, and up to the
 * choice of the first hider.
 */
export async function firstVisit(folder: string): Promise<{ title: Fetched; choice: Fetched }> {
  const [page, fonts] = [await bytesOf(folder, OF_PAGE), await bytesOf(folder, FONTS)];
  const line = new Connection(folder, PHONE);
  loader.source = line.source;
  freshEngine();
  stage.setDisplay(667, 375);
  changePlatform({ platType: PlatformType.None });
  ServerData.instance.serveTimestamp = 1;
  let frames = 0;
  const until = async (isSo: () => boolean) => {
    for (; !isSo(); frames++) {
      if ((frames * FRAME_MS) / 1000 > LONGEST_S) throw new Error(`Timeout. The current screen is ${UIMgr.topUI()?.$uiConfig?.class}.`);
      await line.pass(FRAME_MS);
      await steps(1);
    }
  };
  const soFar = (own: readonly number[]): Fetched => ({ requests: line.requests + own.length + ANSWERS, bytes: line.bytes + sum(own), seconds: (frames * FRAME_MS) / 1000 + sum(page) / PHONE.bytesPerMs / 1000 });

  void new Main().start();
  await until(() => UIMgr.findUI(UIConfig.LoadingView)?.btn_enter.visible === true);
  const title = soFar(page);
  UserData.instance.issurestartgame = true;
  UIMgr.findUI(UIConfig.LoadingView)!.enterGame();
  await until(() => UIMgr.findUI(UIConfig.GuideSelectRoleView)?.contentView.visible === true);
  return { title, choice: soFar([...page, ...fonts]) };
}

/** The bytes of all files that a match on this map needs, without its figures. */
export async function mapVisit(folder: string, mapId: number): Promise<number> {
  const line = new Connection(folder, WIRE);
  for (const { url } of mapFiles({ mapId })) loader.clearRes(url);
  loader.source = line.source;
  const all = loader.load(mapFiles({ mapId }));
  let isThere = false;
  void all.then(() => (isThere = true));
  while (!isThere) {
    await line.pass(1);
    await steps(1);
  }
  return line.bytes;
}
