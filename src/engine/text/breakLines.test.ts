import { expect, it } from 'vitest';
import { breakLines } from './breakLines.ts';

const cut = (text: string, room: number) => breakLines(text, room).map(line => line.text);

it.each([
  ['between any two Chinese letters', '灯笼一盏盏熄灭', 3, ['灯笼一', '盏盏熄', '灭']],
  ['no full stop at the start of a line', '灯笼灭了。她走', 4, ['灯笼灭', '了。她走']],
  ['no opening bracket at the end of a line', '她说：“走吧”', 4, ['她说：', '“走吧”']],
  ['words stay whole, and spaces at the break are removed', 'hide behind it', 4, ['hide', 'behind', 'it']],
  ['a word that is too long is cut', 'abcdefghij', 2.5, ['abcd', 'efgh', 'ij']],
  ['empty lines and full-width spaces are kept', '　　一\n\n　二', 9, ['　　一', '', '　二']],
  ['one character per line, including punctuation', '躲，藏', 1, ['躲', '，', '藏']],
  ['narrower than a character', '躲藏', 0.4, ['躲', '藏']],
])('breaks lines: %s', (_case, text, room, lines) => {
  expect(cut(text, room)).toEqual(lines);
});
