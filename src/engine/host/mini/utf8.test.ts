import { expect, it } from 'vitest';
import { Utf8Decoder, Utf8Encoder } from './utf8.ts';

it.each(['', 'abcd', '捉迷藏 ü €', '👻🕯', '字'.repeat(5000)])('texts and bytes read as in browsers: %.12s', text => {
  const bytes = new TextEncoder().encode(text);
  expect(new Utf8Encoder().encode(text)).toEqual(bytes);
  expect(new Utf8Decoder().decode(bytes)).toBe(text);
});
