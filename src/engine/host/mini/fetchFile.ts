import { isMissingFile } from '../isMissingFile.ts';
import { ask } from './ask.ts';
import { runtime } from './findRuntime.ts';
import { loadPackageOf } from './packages.ts';

const TIMEOUT_MS = 60_000;

/** Loads a file from the network if it has a full URL, otherwise from the package. */
export function fetchFile(url: string): Promise<ArrayBuffer | 'missing'> {
  return /^https?:/.test(url) ? fetchFar(url) : readPackaged(url);
}

async function fetchFar(url: string): Promise<ArrayBuffer | 'missing'> {
  const { statusCode, data } = await ask({ url, responseType: 'arraybuffer', timeout: TIMEOUT_MS });
  if (statusCode === 200) return data as ArrayBuffer;
  if (isMissingFile(statusCode)) return 'missing';
  throw new Error(`${url}: ${statusCode}`);
}

async function readPackaged(filePath: string): Promise<ArrayBuffer | 'missing'> {
  await loadPackageOf(filePath);
  return new Promise(done => runtime.getFileSystemManager().readFile({ filePath, success: ({ data }) => done(data), fail: () => done('missing') }));
}
