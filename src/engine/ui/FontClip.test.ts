import { afterAll, expect, it } from 'vitest';
import { loader } from '../assets/Loader.ts';
import { ImagePage } from '../assets/ImagePage.ts';
import { Texture } from '../assets/Texture.ts';
import { FontClip } from './FontClip.ts';

const SKIN = 'digits.png';

// Two rows of five characters, each 20 by 30 pixels.
loader.cacheRes(SKIN, new Texture(new ImagePage(100, 60)));
afterAll(() => loader.clearRes(SKIN));

it.each<[string, Partial<FontClip>, { column: number; row: number; x: number; y: number }[], [width: number, height: number]]>([
  ['side by side', { value: '16' }, [{ column: 1, row: 0, x: 0, y: 0 }, { column: 1, row: 1, x: 20, y: 0 }], [40, 30]],
  ['one below the other', { value: '16', direction: 'vertical', spaceY: 2 }, [{ column: 1, row: 0, x: 0, y: 0 }, { column: 1, row: 1, x: 0, y: 32 }], [20, 62]],
  ['in the middle of a wider node', { value: '0', width: 100, align: 'center' }, [{ column: 0, row: 0, x: 40, y: 0 }], [100, 30]],
  ['a character that the picture lacks leaves a gap', { value: '0x9' }, [{ column: 0, row: 0, x: 0, y: 0 }, { column: 4, row: 1, x: 40, y: 0 }], [60, 30]],
])('draws characters from a picture font: %s', (_case, props, places, [width, height]) => {
  const signs = Object.assign(new FontClip(SKIN), { sheet: '01234 56789' }, props);
  expect(signs.places).toEqual(places);
  expect(signs).toMatchObject({ width, height });
});
