import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { freshEngine } from '../testing.ts';
import { loader } from './Loader.ts';

const plainSource = loader.source;
const bytes = (text: string) => new TextEncoder().encode(text).buffer as ArrayBuffer;
let warn: ReturnType<typeof vi.spyOn>;

beforeEach(() => {
  freshEngine();
  warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
});

afterEach(() => {
  loader.source = plainSource;
  warn.mockRestore();
});

it('loads a resource once for all requests, and again after it was freed', async () => {
  const source = vi.fn(async () => bytes('{"a":1}'));
  loader.source = source;
  expect(await loader.load(['once.json', 'once.json'])).toBe(true);
  await loader.load('once.json');
  expect(source).toHaveBeenCalledTimes(1);
  expect(loader.getRes('once.json')).toEqual({ a: 1 });
  loader.clearRes('once.json');
  expect(loader.getRes('once.json')).toBeUndefined();
  await loader.load('once.json');
  expect(source).toHaveBeenCalledTimes(2);
});

it('retries after connection errors, but not for missing or damaged files', async () => {
  const tries: Record<string, number> = {};
  loader.source = async url => {
    tries[url] = (tries[url] ?? 0) + 1;
    if (url === 'lost.json') return 'missing';
    if (url === 'spoilt.json') return bytes('{');
    if (tries[url]! < 3) throw new Error('line broke');
    return bytes('[]');
  };
  const progress: number[] = [];
  expect(await loader.load(['shaky.json', 'lost.json', 'spoilt.json'], share => progress.push(share))).toBe(false);
  expect(tries).toEqual({ 'shaky.json': 3, 'lost.json': 1, 'spoilt.json': 1 });
  expect(progress.at(-1)).toBe(1);
  expect(loader.getRes('shaky.json')).toEqual([]);
  expect(loader.getRes('lost.json')).toBeUndefined();
});

it('waits and shows a message if an essential file can not be loaded', async () => {
  const news: boolean[] = [];
  loader.onConnectionTrouble = isStuck => news.push(isStuck);
  const retries = loader.retryNum;
  loader.retryNum = 3;
  let tries = 0;
  loader.source = async url => {
    if (url === 'absent.json') return 'missing';
    if (++tries <= 5) throw new Error('line broke');
    return bytes('{}');
  };
  expect(await loader.loadEssential(['list.json'])).toBe(true);
  expect(await loader.loadEssential(['list.json', 'absent.json'])).toBe(false);
  loader.retryNum = retries;
  loader.onConnectionTrouble = () => {};
  expect(news).toEqual([true, false]);
});

it('detects a lost connection once for all files, and continues as soon as one arrives', async () => {
  const { retryNum } = loader;
  loader.retryNum = 2;
  const asked: string[] = [];
  let isCut = true;
  loader.source = async url => {
    asked.push(url);
    if (isCut) throw new Error('line broke');
    return bytes('{}');
  };
  expect(await loader.load('lost1.json')).toBe(false);
  expect(await loader.load(['lost2.json', 'lost3.json'])).toBe(false);
  expect(asked).toEqual(['lost1.json', 'lost1.json', 'lost1.json', 'lost2.json', 'lost3.json']);
  isCut = false;
  expect(await loader.load('lost1.json')).toBe(true);
  isCut = true;
  setTimeout(() => (isCut = false), 50);
  expect(await loader.load('lost2.json')).toBe(true);
  loader.retryNum = retryNum;
});

it('requests the file name with its hash, through the address hook', async () => {
  const asked: string[] = [];
  loader.source = async url => {
    asked.push(url);
    return bytes(url === 'v.json' ? '{"gameiii/a.json":"gameiii/a-1f.json"}' : '{}');
  };
  await loader.enableVersion('v.json');
  const plain = loader.formatUrl;
  loader.formatUrl = url => `cdn/${plain(url)}`;
  await loader.load('gameiii/a.json');
  loader.formatUrl = plain;
  expect(asked).toEqual(['v.json', 'cdn/gameiii/a-1f.json']);
  expect(loader.getRes('gameiii/a.json')).toEqual({});
});

it('requests the list of file names until it arrives', async () => {
  const answers = ['missing', '{"a.json":', '<html>Log in to this network</html>', 'null', '{"a.json":"a-2f.json"}'];
  loader.source = async () => {
    const answer = answers.shift()!;
    return answer === 'missing' ? answer : bytes(answer);
  };
  await loader.enableVersion('names.json');
  expect([answers, loader.versioned('a.json')]).toEqual([[], 'a-2f.json']);
});
