import { expect, it } from 'vitest';
import { JoinedFiles } from './JoinedFiles.ts';

it('loads a joined file once for all its parts, and continues after an interruption', async () => {
  const asked: string[] = [];
  const answers = [() => Promise.reject(new Error('cut')), async () => new TextEncoder().encode('{}[1]"word"').buffer];
  const files = new JoinedFiles(async url => {
    asked.push(url);
    return url === 'lone.json' ? 'missing' : (answers.shift() ?? answers[0]!)();
  });
  const parts = ['a/all-1f.txt#0+2', 'a/all-1f.txt#2+3', 'a/all-1f.txt#5+6'];
  const broken = await Promise.allSettled(parts.map(files.read));
  expect(broken.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected']);
  const texts = await Promise.all(parts.map(async part => new TextDecoder().decode((await files.read(part)) as ArrayBuffer)));
  expect(texts).toEqual(['{}', '[1]', '"word"']);
  expect(await files.read('lone.json')).toBe('missing');
  expect(asked).toEqual(['a/all-1f.txt', 'a/all-1f.txt', 'lone.json']);
});
