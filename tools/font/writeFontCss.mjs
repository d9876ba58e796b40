// Writes src/engine/render2d/gameFont.css: the slices of the game's font that browsers fetch as they're needed.
import { readFile, writeFile } from 'node:fs/promises';
import { fileURLToPath } from 'node:url';

const source = fileURLToPath(import.meta.resolve('@fontsource/noto-serif-sc/700.css'));
const target = new URL('../../src/engine/render2d/gameFont.css', import.meta.url);

const faces = [...(await readFile(source, 'utf8')).matchAll(/url\(\.\/(files\/[^)]+\.woff2)\)[\s\S]*?unicode-range: ([^;]+);/g)].map(
  ([, file, range]) => `@font-face{font-family:"Noto Serif SC";font-weight:700;src:url(@fontsource/noto-serif-sc/${file}) format("woff2");unicode-range:${range.toLowerCase().replaceAll('u+', 'U+')}}`,
);
await writeFile(target, `/* Written by tools/font/writeFontCss.mjs. Noto Serif SC, SIL Open Font License 1.1. */\n${faces.join('\n')}\n`);
