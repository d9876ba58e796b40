import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { describe, expect, it } from 'vitest';

const PUBLIC = join(import.meta.dirname, '../../public');
const KB = 1024;

type Row = { value: string | string[]; soundPath: string };
const rows = Object.values(JSON.parse(readFileSync(join(PUBLIC, 'cfg/sound.json'), 'utf8')) as Record<string, Row>);
const named = rows.flatMap(({ value, soundPath }) => [value].flat().map(file => `${soundPath}/${file}`));

const filesOf = (folder: string): string[] =>
  readdirSync(join(PUBLIC, folder))
    .filter(file => /\.(mp3|ogg)$/.test(file))
    .map(file => `${folder}/${file}`);
const sizeOf = (file: string): number => statSync(join(PUBLIC, file)).size;
const asOgg = (file: string): string => file.replace(/^.*\//, 'appSounds/').replace('.mp3', '.ogg');

describe('sound files', () => {
  it('has every sound of the table in both formats', () => {
    expect([...named, ...named.map(asOgg)].filter(file => !existsSync(join(PUBLIC, file)))).toEqual([]);
  });

  it('has no file without a row', () => {
    const wanted = new Set([...named, ...named.map(asOgg)]);
    const files = ['soundsP1', 'soundsP2', 'bgmCDN', 'appSounds'].flatMap(filesOf);
    expect(files.filter(file => !wanted.has(file))).toEqual([]);
  });

  it.each([
    ['soundsP1', 300, 40],
    ['soundsP2', 2200, 40],
    ['bgmCDN', 5000, 800],
    ['appSounds', 7000, 800],
  ])('keeps %s within %i KB, and each file within %i', (folder, whole, each) => {
    const sizes = filesOf(folder).map(sizeOf);
    expect(sizes.reduce((sum, size) => sum + size, 0)).toBeLessThanOrEqual(whole * KB);
    expect(Math.max(...sizes)).toBeLessThanOrEqual(each * KB);
  });
});
