import { mkdtemp, rm } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { MapId } from '../../src/services/config/MapId.ts';
import { buildPages } from '../playedGame.ts';
import { firstVisit, mapVisit } from '../visit/firstVisit.ts';
import type { Figure } from './kit/Figure.ts';

const MAPS = { castle: MapId.Castle, forest: MapId.Forest };

/** What a new player downloads, and how long that takes on a phone's connection. The machine's own speed doesn't count. */
export async function visitFigures(pages: string): Promise<Figure[]> {
  const { title, choice } = await firstVisit(pages);
  const figures: Figure[] = [
    { what: 'a newcomer’s title: requests', value: title.requests, unit: '', atMost: 16 },
    { what: 'a newcomer’s title', value: title.bytes / 1e6, unit: 'MB', atMost: 1.1 },
    { what: 'a newcomer’s title, on 5 Mbit/s', value: title.seconds, unit: 's', atMost: 4 },
    { what: 'up to his first choice', value: choice.bytes / 1e6, unit: 'MB', atMost: 4 },
    { what: 'up to his first choice, on 5 Mbit/s', value: choice.seconds, unit: 's', atMost: 11 },
  ];
  for (const [map, id] of Object.entries(MAPS)) figures.push({ what: `the ${map}`, value: (await mapVisit(pages, id)) / 1e6, unit: 'MB', atMost: 8 });
  return figures;
}

export async function run(): Promise<Figure[]> {
  const pages = await mkdtemp(join(tmpdir(), 'visit-'));
  try {
    buildPages(pages);
    return await visitFigures(pages);
  } finally {
    await rm(pages, { recursive: true, force: true });
  }
}
