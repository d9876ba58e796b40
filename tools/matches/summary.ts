import type { MatchRecord } from './MatchRecord.ts';

const MOST_SHOWN = 12;
const LONG_MATCH_MS = 10 * 60_000;
const LONG_FALL_MS = 90_000;

const share = (part: number, whole: number): string => (whole === 0 ? '–' : `${Math.round((100 * part) / whole)} %`);
const clock = (ms: number): string => (ms === Infinity ? '–' : `${Math.floor(ms / 60_000)}:${String(Math.floor(ms / 1000) % 60).padStart(2, '0')}`);
const middle = (values: readonly number[]): number => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;
const mean = (values: readonly number[]): string => (values.reduce((sum, value) => sum + value, 0) / Math.max(1, values.length)).toFixed(1);

/** Summarises the results of several matches, and what went wrong in them, as text. */
export function summarize(records: readonly MatchRecord[]): string {
  const won = records.filter(record => record.isWon);
  const of = (pick: (record: MatchRecord) => number) => mean(records.map(pick));
  const lengths = records.map(record => record.lengthMs);
  return [
    `${records.length} matches: won ${share(won.length, records.length)}, length ${clock(middle(lengths))} (${clock(Math.min(...lengths))} to ${clock(Math.max(...lengths))}), over ten minutes ${lengths.filter(ms => ms > LONG_MATCH_MS).length}`,
    `per match: crystals ${of(r => r.crystals)}, blows ${of(r => r.blows)}, falls ${of(r => r.falls)}, rescues ${of(r => r.rescues)} of ${of(r => r.rescuesBegun)} started, conversions ${of(r => r.conversions)}, escapes ${of(r => r.hiders.filter(hider => hider.isOut).length)}`,
    `first hider found after ${clock(middle(records.map(r => r.firstFindMs ?? Infinity)))}, within two minutes in ${share(records.filter(r => r.firstFindMs !== null && r.firstFindMs <= 120_000).length, records.length)}`,
    `with a fall ${share(records.filter(r => r.falls > 0).length, records.length)}, first fall at ${clock(middle(records.flatMap(r => r.firstFallMs ?? [])))}, with a rescue ${share(records.filter(r => r.rescues > 0).length, records.length)}`,
    fallsLine(records),
    habitsLine(records),
    `three crystals filled in ${share(records.filter(r => r.crystals >= 3).length, records.length)}, events in each third of the match ${thirds(records).join(' / ')}`,
    ...table('won, by hunter', groups(records.map(r => [r.hunter, r.isWon] as const))),
    ...table('escaped, by role', groups(records.flatMap(r => r.hiders.map(({ role, isOut }) => [role, isOut] as const)))),
    skillTable(records),
    ...faults(records),
  ].join('\n');
}

function fallsLine(records: readonly MatchRecord[]): string {
  const lies = records.flatMap(({ habits }) => habits.lies);
  const lengths = lies.map(({ ms }) => ms);
  return `the player lay on the floor ${lies.length} times, for ${clock(middle(lengths))} (at most ${clock(Math.max(0, ...lengths))}, over 90 seconds ${share(lengths.filter(ms => ms > LONG_FALL_MS).length, lengths.length)}), and was saved ${share(lies.filter(({ isSaved }) => isSaved).length, lies.length)}`;
}

function habitsLine(records: readonly MatchRecord[]): string {
  const habits = records.map(record => record.habits);
  const sum = (field: 'outs' | 'backs' | 'openMs' | 'takenMs') => habits.reduce((total, each) => total + each[field], 0);
  const ropes = habits.flatMap(({ ropesMs }) => ropesMs);
  return [
    `back in a hide point at once ${share(sum('backs'), sum('outs'))}`,
    `robots that hold a boss for more than 10 s ${share(ropes.filter(ms => ms > 10_000).length, ropes.length)} of ${ropes.length}`,
    `no crystal left for the player ${share(sum('takenMs'), sum('openMs'))} of the time, at most ${clock(Math.max(...habits.map(({ longestTakenMs }) => longestTakenMs)))}`,
  ].join(', ');
}

/** The mean number of events in each third of the time after the hunter's entrance. */
function thirds(records: readonly MatchRecord[]): string[] {
  const places = records.map(({ happenings: [start = 0, ...times], lengthMs }) => times.map(time => Math.min(2, Math.floor((3 * (time - start)) / (lengthMs - start)))));
  return [0, 1, 2].map(third => mean(places.map(each => each.filter(place => place === third).length)));
}

function groups(pairs: readonly (readonly [number, boolean])[]): Map<number, boolean[]> {
  const byKey = new Map<number, boolean[]>();
  for (const [key, value] of pairs) byKey.set(key, [...(byKey.get(key) ?? []), value]);
  return new Map([...byKey].sort(([a], [b]) => a - b));
}

function table(title: string, byKey: ReadonlyMap<number, readonly boolean[]>): string[] {
  return [`${title}: ${[...byKey].map(([key, values]) => `${key} ${share(values.filter(Boolean).length, values.length)} of ${values.length}`).join(', ')}`];
}

/** For each skill, the share of its uses that hit a figure. */
function skillTable(records: readonly MatchRecord[]): string {
  const sums = new Map<string, { uses: number; hits: number }>();
  for (const [id, { uses, hits }] of records.flatMap(record => Object.entries(record.skills))) {
    const sum = sums.get(id) ?? { uses: 0, hits: 0 };
    sums.set(id, { uses: sum.uses + uses, hits: sum.hits + hits });
  }
  return `skills that reached somebody: ${[...sums].map(([id, { uses, hits }]) => `${id} ${share(hits, uses)} of ${uses}`).join(', ')}`;
}

function faults(records: readonly MatchRecord[]): string[] {
  const lines: [string, string[]][] = [
    ['never ended', records.filter(r => !r.hasEnded).map(r => `seed ${r.seed}`)],
    ['errors and warnings', records.flatMap(r => r.troubles.map(text => `${text} (seed ${r.seed})`))],
    ['stuck while walking', records.flatMap(r => r.stood.map(text => `${text} (seed ${r.seed})`))],
    ['turned back and forth', records.flatMap(r => r.dithered.map(text => `${text} (seed ${r.seed})`))],
  ];
  const shown = lines.filter(([, found]) => found.length > 0);
  return [...shown.flatMap(([what, found]) => [`${what}: ${found.length}`, ...tops(found).map(line => `  ${line}`)]), ...growth(records)];
}

/** Groups equal messages, each with its count. */
function tops(found: readonly string[]): string[] {
  const kinds = new Map<string, { count: number; first: string }>();
  for (const text of found) {
    const kind = text.replace(/ \(seed .*/, '').replace(/-?\d+\.\d+/g, '#');
    const known = kinds.get(kind);
    if (known) known.count++;
    else kinds.set(kind, { count: 1, first: text });
  }
  return [...kinds.values()].sort((a, b) => b.count - a.count).slice(0, MOST_SHOWN).map(({ count, first }) => `${count} × ${first}`);
}

/** Counts that still grow in late matches, when all figures have been loaded: these things aren't cleaned up. */
function growth(records: readonly MatchRecord[]): string[] {
  const quarter = Math.floor(records.length / 4);
  if (quarter < 2) return [];
  const [before, last] = [records.slice(-2 * quarter, -quarter), records.slice(-quarter)];
  const meanOf = (group: readonly MatchRecord[], what: string) => group.reduce((sum, { left }) => sum + left[what]!, 0) / quarter;
  return Object.keys(last[0]!.left).flatMap(what => {
    const [was, is] = [meanOf(before, what), meanOf(last, what)];
    return is > was * 1.1 + 2 ? [`left behind: ${what} grew from ${was.toFixed(0)} to ${is.toFixed(0)}`] : [];
  });
}
