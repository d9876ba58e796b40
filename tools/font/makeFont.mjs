// Makes the files of the game's font: the letters of the title, those of all other texts, and a list of slices with the
// rest, for what players type. Run it after texts have changed: node tools/font/makeFont.mjs
import { readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Blob, Face } from 'harfbuzzjs';
import subsetFont from 'subset-font';

const root = fileURLToPath(new URL('../../', import.meta.url));
const target = join(root, 'src/engine/render2d/font');
const font = name => readFileSync(fileURLToPath(import.meta.resolve(`@fontsource/noto-serif-sc/${name}`)));
const note = '/* Written by tools/font/makeFont.mjs. Noto Serif SC, SIL Open Font License 1.1. */\n';
const face = (file, range, family = 'Noto Serif SC') => `@font-face{font-family:"${family}";font-weight:700;src:url(${file}) format("woff2");unicode-range:${range}}\n`;

/** The file that lists the screens that are seen before or over the title. */
const TITLE = 'src/script/startScreens.ts';
const TITLE_TEXTS = ['releaseNotes', 'legalLines', 'ageNotice'].map(name => `texts/${name}.txt`);
const TEXTS = ['src', 'public/cfg'];
const ASCII = Array.from({ length: 95 }, (_, i) => String.fromCharCode(32 + i));

const read = file => readFileSync(join(root, file), 'utf8');
const filesIn = folder => readdirSync(join(root, folder), { recursive: true }).filter(name => /\.(ts|json)$/.test(name) && !name.endsWith('.test.ts')).map(name => join(folder, name));
const importsOf = file => Array.from(read(file).matchAll(/ from '(\.[^']+)'/g), ([, path]) => join(dirname(file), path));

function lettersIn(files) {
  const letters = new Set(ASCII);
  for (const file of files) for (const letter of read(file)) if (letter >= ' ') letters.add(letter);
  return letters;
}

async function write(name, letters) {
  const text = [...letters].join('');
  const whole = font('files/noto-serif-sc-chinese-simplified-700-normal.woff2');
  const data = await subsetFont(whole, text, { targetFormat: 'woff2' });
  writeFileSync(join(target, `${name}.woff2`), data);
  // Only letters that the font really has, so that browsers don't look for others in it.
  const there = new Face(new Blob(await subsetFont(whole, text, { targetFormat: 'sfnt' }))).collectUnicodes();
  console.log(`${name}: ${there.length} of ${letters.size} letters, ${Math.round(data.length / 1000)} kB`);
  return face(`./${name}.woff2`, Array.from(there, code => `U+${code.toString(16)}`).join(','));
}

const isLayout = file => file.startsWith('src/ui/');
const titleScreens = importsOf(TITLE).filter(file => file.startsWith('src/script/'));
const layouts = titleScreens.flatMap(importsOf).filter(isLayout);
const title = lettersIn(['index.html', ...TITLE_TEXTS, ...titleScreens, ...layouts, ...layouts.flatMap(importsOf).filter(isLayout), ...filesIn('src/shell')]);
const others = new Set([...lettersIn(TEXTS.flatMap(filesIn))].filter(letter => !title.has(letter)));
writeFileSync(join(target, 'gameLetters.css'), note + (await write('titleLetters', title)) + (await write('otherLetters', others)));

const slices = font('700.css').toString().matchAll(/url\(\.\/(files\/[^)]+\.woff2)\)[\s\S]*?unicode-range: ([^;]+);/g);
writeFileSync(join(target, 'rareLetters.css'), note + [...slices].map(([, file, range]) => face(`@fontsource/noto-serif-sc/${file}`, range.toLowerCase().replaceAll('u+', 'U+'), 'Rare Letters')).join(''));
