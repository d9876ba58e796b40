import { runtime } from './findRuntime.ts';

/** On hosts the package contains all letters in one file. */
const FILE = 'font/letters.ttf';

function load(): string {
  const family = runtime.loadFont?.(FILE);
  return family ? `"${family}", serif` : 'serif';
}

export const FONT_FAMILY = load();

export function isFontReady(_text: string, _arrived: () => void): boolean {
  return true;
}
