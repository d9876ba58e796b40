import type { Game } from './Game.ts';
import type { Report } from './Report.ts';

/** Files that are still to be made, and by what they are brought. Everything else that a table names must be there. */
const BRINGERS: [RegExp, string][] = [
  [/^cfg\/navMesh\//, 'maps: meshes for paths'],
  [/\.ls$/, 'maps: scenes'],
  [/^scene\/Conventional\/r_\d+_\d\.lh$|^scene\/Conventional\/r_4001\.lh$/, 'figures'],
  [/^scene\/Conventional\/Assets\//, "figures: their skins' pictures"],
  [/\.lh$/, 'effects'],
  [/\.(mp3|ogg)$/, 'sounds'],
  [/./, 'pictures'],
];

/** The list's files; what begins with # is a heading. */
export function readAwaited(text: string): string[] {
  return text.split('\n').filter(line => line && !line.startsWith('#'));
}

export function writeAwaited(missing: Iterable<string>): string {
  const groups = new Map(BRINGERS.map(([, bringer]) => [bringer, [] as string[]]));
  for (const file of missing) groups.get(BRINGERS.find(([pattern]) => pattern.test(file))![1])!.push(file);
  const parts = [...groups].filter(([, files]) => files.length > 0).map(([bringer, files]) => `# ${bringer}\n${files.sort().join('\n')}\n`);
  return ['# Files that the tables name and that are still to be made. Written by: npm run check -- --write-awaited\n', ...parts].join(
    '\n',
  );
}

/** What the game will ask for and doesn't find. */
export function missingFiles(game: Game, report: Report): string[] {
  return [...report.files.keys()].filter(file => !game.has(file));
}

/** The list and the folder must agree: nothing missing that isn't listed, nothing listed that is there. */
export function compareAwaited(game: Game, report: Report, awaited: readonly string[]): string[] {
  const missing = new Set(missingFiles(game, report));
  const listed = new Set(awaited);
  return [
    ...[...missing]
      .filter(file => !listed.has(file))
      .map(file => `${report.files.get(file)!}: ${file} is missing, and nobody has listed it as awaited`),
    ...awaited
      .filter(file => !missing.has(file))
      .map(file => `awaited.txt: ${file} ${report.files.has(file) ? 'is there now' : 'is named by no table'}`),
  ];
}
