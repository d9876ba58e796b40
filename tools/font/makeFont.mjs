// Makes the files of the game's font: the letters of the title, those of all other texts, and a list of slices with the
// rest, for what players type. Run it after texts have changed: node tools/font/makeFont.mjs
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Blob, Face } from 'harfbuzzjs';
import subsetFont from 'subset-font';

const root = fileURLToPath(new URL('../../', import.meta.url));
const target = join(root, 'src/engine/render2d/font');
const font = name => readFileSync(fileURLToPath(import.meta.resolve(`@fontsource/noto-serif-sc/${name}`)));
const note = '/* Written by tools/font/makeFont.mjs. Noto Serif SC, SIL Open Font License 1.1. */\n';
const face = (file, range) => `@font-face{font-family:"Noto Serif SC";font-weight:700;src:url(${file}) format("woff2");unicode-range:${range}}\n`;

/** Where texts stand that are seen before or over the title. */
const TITLE = ['src/ui/view', 'src/ui/item', 'src/script', 'src/shell'];
const TEXTS = ['src', 'public/cfg'];
const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i));

function lettersIn(folders) {
  const letters = new Set(ASCII);
  for (const folder of folders) {
    for (const name of readdirSync(join(root, folder), { recursive: true })) {
      if (!/\.(ts|json)$/.test(name) || name.endsWith('.test.ts')) continue;
      for (const letter of readFileSync(join(root, folder, name), 'utf8')) if (letter >= ' ') letters.add(letter);
    }
  }
  return letters;
}

async function write(name, letters) {
  const text = [...letters].join('');
  const whole = font('files/noto-serif-sc-chinese-simplified-700-normal.woff2');
  const data = await subsetFont(whole, text, { targetFormat: 'woff2' });
  writeFileSync(join(target, `${name}.woff2`), data);
  // A letter that the font lacks must not be looked for in it.
  const there = new Face(new Blob(await subsetFont(whole, text, { targetFormat: 'sfnt' }))).collectUnicodes();
  console.log(`${name}: ${there.length} of ${letters.size} letters, ${Math.round(data.length / 1000)} kB`);
  return face(`./${name}.woff2`, Array.from(there, code => `U+${code.toString(16)}`).join(','));
}

const title = lettersIn(TITLE);
const others = lettersIn(TEXTS).difference?.(title) ?? new Set([...lettersIn(TEXTS)].filter(letter => !title.has(letter)));
writeFileSync(join(target, 'gameLetters.css'), note + (await write('titleLetters', title)) + (await write('otherLetters', others)));

const slices = font('700.css').toString().matchAll(/url\(\.\/(files\/[^)]+\.woff2)\)[\s\S]*?unicode-range: ([^;]+);/g);
writeFileSync(join(target, 'rareLetters.css'), note + [...slices].map(([, file, range]) => face(`@fontsource/noto-serif-sc/${file}`, range.toLowerCase().replaceAll('u+', 'U+'))).join(''));
