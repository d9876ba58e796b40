import { readFile } from 'node:fs/promises';
import { Blob, Face } from 'harfbuzzjs';
import { expect, it } from 'vitest';
import { fontFile } from './fontFile.ts';

it.each(['privacyPolicy2', 'userAgreement'])('the font for hosts has all letters of %s', async name => {
  const there = new Set(new Face(new Blob(await fontFile())).collectUnicodes());
  const missing = [...(await readFile(`texts/${name}.txt`, 'utf8'))].filter(letter => /\S/.test(letter) && !there.has(letter.codePointAt(0)!));
  expect(missing.join('')).toBe('');
});
