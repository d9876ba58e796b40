import { isGone } from './isGone.ts';

const TIMEOUT_MS = 60_000;

/** Reads a file; `missing` when it isn't there, so that nobody asks again. Rejects when asking again may help. */
export async function fetchFile(url: string): Promise<ArrayBuffer | 'missing'> {
  if (globalThis.location?.protocol === 'file:') return readFile(url);
  const response = await fetch(url, { signal: AbortSignal.timeout(TIMEOUT_MS) });
  if (response.ok) return response.arrayBuffer();
  if (isGone(response.status)) return 'missing';
  throw new Error(`${url}: ${response.status}`);
}

/** The Android shell may open the page from its own files, which only the older way of asking can reach. */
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
