import { isMissingFile } from './isMissingFile.ts';
import { timeLimit } from './timeLimit.ts';

const TIMEOUT_MS = 60_000;

/** Reads a file. Returns `missing` if it doesn't exist, so that there's no retry. Rejects if a retry may help. */
export async function fetchFile(url: string): Promise<ArrayBuffer | 'missing'> {
  if (globalThis.location?.protocol === 'file:') return readFile(url);
  const response = await fetch(url, { signal: timeLimit(TIMEOUT_MS) });
  if (response.ok) return response.arrayBuffer();
  if (isMissingFile(response.status)) return 'missing';
  throw new Error(`${url}: ${response.status}`);
}

/** Reads a local file, for the Android shell. `fetch` can't do that, only the older `XMLHttpRequest`. */
function readFile(url: string): Promise<ArrayBuffer | 'missing'> {
  return new Promise(done => {
    const asked = new XMLHttpRequest();
    asked.open('GET', url);
    asked.responseType = 'arraybuffer';
    asked.onload = () => done(asked.response as ArrayBuffer);
    asked.onerror = () => done('missing');
    asked.send();
  });
}
