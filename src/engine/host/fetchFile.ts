const TIMEOUT_MS = 60_000;

/** Reads a file; `missing` when it isn't there, so that nobody asks again. Rejects when asking again may help. */
export async function fetchFile(url: string): Promise<ArrayBuffer | 'missing'> {
  const response = await fetch(url, { signal: AbortSignal.timeout(TIMEOUT_MS) });
  if (response.ok) return response.arrayBuffer();
  if (response.status >= 400 && response.status < 500) return 'missing';
  throw new Error(`${url}: ${response.status}`);
}
