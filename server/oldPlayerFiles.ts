import { readdir, readFile, rename } from 'node:fs/promises';
import { join } from 'node:path';
import { newPlayer, type Player, type Players, type StoredModule } from './Player.ts';

const PLAYER_FILE = /^([0-9a-f]{40})\.json$/;

/** Players used to have a file each. They move into the database once; the files stay under another name. */
export async function takeOverFiles(folder: string, players: Players): Promise<void> {
  const files = (await readdir(folder)).filter(name => PLAYER_FILE.test(name));
  const texts = await Promise.all(files.map(name => readFile(join(folder, name), 'utf8')));
  const found = files.map((name, i) => readPlayer(PLAYER_FILE.exec(name)![1]!, texts[i]!));
  players.transactionSync(() => {
    for (const each of found) if (each && !players.doesExist(each.key)) players.putSync(each.key, each.player);
  });
  await Promise.all(files.map((name, i) => rename(join(folder, name), join(folder, `${name}.${found[i] ? 'moved' : 'broken'}`))));
}

/** Takes what can be used; nothing when the file is no record at all. */
function readPlayer(key: string, text: string): { key: string; player: Player } | undefined {
  let stored: Partial<Player> | null;
  try {
    stored = JSON.parse(text) as Partial<Player> | null;
  } catch {
    return undefined;
  }
  if (typeof stored !== 'object' || stored === null) return undefined;
  const { userid, modules, watchCount } = newPlayer(key);
  const whole = Object.entries(stored.modules ?? modules).filter(([, module]) => isModule(module));
  return { key, player: { userid: stored.userid ?? userid, modules: Object.fromEntries(whole), watchCount: stored.watchCount ?? watchCount } };
}

const isModule = (value: StoredModule | null): boolean => typeof value?.data === 'string' && typeof value.updatetime === 'number';
