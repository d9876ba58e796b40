import { expect, it } from 'vitest';
import { fromBase64, toBase64 } from './base64.ts';
import { Utf8Decoder, Utf8Encoder } from './utf8.ts';

it.each(['', 'a', 'ab', 'abc', 'abcd', '捉迷藏 ü €', '👻🕯', '字'.repeat(5000)])('texts and bytes read as in browsers: %.12s', text => {
  const bytes = new TextEncoder().encode(text);
  expect(new Utf8Encoder().encode(text)).toEqual(bytes);
  expect(new Utf8Decoder().decode(bytes)).toBe(text);
  const binary = Array.from(bytes, byte => String.fromCharCode(byte)).join('');
  expect(toBase64(binary)).toBe(btoa(binary));
  expect(fromBase64(btoa(binary))).toBe(binary);
});
