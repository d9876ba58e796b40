import { parseArgs } from 'node:util';
import { listenForTrouble, playGame } from './playedGame.ts';
import { highestMB, watchCardMemory } from './rounds/cardMemory.ts';
import { Finger } from './rounds/Finger.ts';
import { playRound, purseOf, type RoundRecord } from './rounds/playRound.ts';
import { remainsOf, watchCard } from './rounds/remains.ts';
import { seatPlayer, toTitle } from './rounds/toTitle.ts';

const USAGE = `npm run rounds -- [count] [options]    Plays several matches by touch in one page, each from the home screen and back.
  Alternates between both maps and both sides. Each match must credit its rewards and free its memory.
  --size 667x375      the window's size
  --no-build          uses the last result of \`npm run build\``;

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: { size: { type: 'string', default: '667x375' }, build: { type: 'boolean', default: true }, help: { type: 'boolean', default: false } },
  allowNegative: true,
});

/** Leftovers count only after this many rounds, when each kind of match has been played once. */
const KINDS = 4;
/**
 * How much counts may grow. Figures and texts differ from match to match, and each text has its own texture for a while.
 * Some effects appear in few matches. Their models are uploaded then, and stay on the graphics card.
 */
const MAY_GROW: Record<string, number> = { files: 10, Texture: 20, Framebuffer: 5, Buffer: 120, VertexArray: 35, elements: 50, 'page listeners': 15, 'memory, MB': 5 };

/** The most memory that textures may take at any moment. */
const MOST_MB = 200;

const same = (a: object, b: object): boolean => JSON.stringify(a) === JSON.stringify(b);

function tell(round: number, { isHunter, isForest, isWon, earned }: RoundRecord, seconds: number, remains: Record<string, number>): void {
  const kind = `${isHunter ? 'hunter' : 'hider'} in the ${isForest ? 'forest' : 'castle'}, ${isWon ? 'won' : 'lost'}`;
  const left = Object.entries(remains).map(([name, count]) => `${name} ${count}`).join(', ');
  console.log(`${round}  ${kind}: ${earned.coins} coins in ${seconds} s\n   ${left}`);
}

async function main(): Promise<string[]> {
  const count = Number(positionals[0] ?? 10);
  const [width = 667, height = 375] = values.size.split('x').map(Number);
  const game = await playGame(values.build ? undefined : 'dist');
  const faults: string[] = [];
  try {
    const player = await game.browser.newContext({ viewport: { width, height }, hasTouch: true, isMobile: true });
    const page = await player.newPage();
    const trouble = listenForTrouble(page);
    const session = await player.newCDPSession(page);
    await watchCard(page);
    await watchCardMemory(page);
    const finger = new Finger(page);
    await toTitle(page, game.address);
    await seatPlayer(page, count);
    await finger.tapTo('btn_enter', 'IndexView');
    const left: Record<string, number>[] = [];
    for (let i = 0; i < count; i++) {
      const start = Date.now();
      const record = await playRound(page, finger, { isHunter: i % 2 === 1, isForest: i % KINDS >= 2 });
      left.push(await remainsOf(page, session));
      const highest = await highestMB(page);
      tell(i + 1, record, Math.round((Date.now() - start) / 1000), { ...left.at(-1)!, 'textures at most, MB': highest });
      if (highest > MOST_MB) faults.push(`In round ${i + 1} textures took ${highest} MB.`);
      if (!same(record.earned, record.promised)) faults.push(`Round ${i + 1} promised ${JSON.stringify(record.promised)} and gave ${JSON.stringify(record.earned)}.`);
    }
    const [first, last] = [left[KINDS], left.at(-1)!];
    for (const [name, count] of Object.entries(first ?? {})) {
      if (last[name]! > count + (MAY_GROW[name] ?? 0)) faults.push(`${name}: ${count} after ${KINDS + 1} rounds, ${last[name]} at the end.`);
    }
    const purse = await purseOf(page);
    await toTitle(page, game.address);
    if (!same(purse, await purseOf(page))) faults.push('After a reload the player has other coins or goods.');
    return [...faults, ...trouble];
  } finally {
    await game.close();
  }
}

if (values.help) {
  console.log(USAGE);
} else {
  const faults = await main();
  for (const fault of faults) console.error(fault);
  if (faults.length > 0) process.exitCode = 1;
}
