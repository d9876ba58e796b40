import { readdir, readFile, writeFile } from 'node:fs/promises';
import { join } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';
import type { Plugin } from 'vite';
import { isCompressible, PACKED } from '../../server/Pages.ts';
import { cached } from './cached.ts';

const LEAST = 256;
const AT_ONCE = 4;

const squeeze = promisify(brotliCompress);

/** Writes a compressed copy beside each file that gets much smaller, so that servers needn't compress while they answer. */
export function packFiles(): Plugin {
  let folder = 'dist';
  return {
    name: 'pack-files',
    apply: (_config, { command, mode }) => command === 'build' && mode !== 'quick',
    configResolved: config => void (folder = config.build.outDir),
    closeBundle: {
      order: 'post',
      sequential: true,
      async handler() {
        const names = (await readdir(folder, { recursive: true })).filter(isCompressible);
        const pack = async () => {
          for (let name = names.pop(); name; name = names.pop()) await packFile(join(folder, name));
        };
        await Promise.all(Array.from({ length: AT_ONCE }, pack));
      },
    },
  };
}

async function packFile(file: string): Promise<void> {
  const content = await readFile(file);
  if (content.length >= LEAST) await writeFile(file + PACKED, await packed(content));
}

function packed(content: Buffer): Promise<Buffer> {
  const params = { [constants.BROTLI_PARAM_QUALITY]: constants.BROTLI_MAX_QUALITY, [constants.BROTLI_PARAM_SIZE_HINT]: content.length };
  return cached('br', content, () => squeeze(content, { params }));
}

/** The number of bytes that a player downloads for a built file. */
export async function downloadSize(name: string, content: Buffer): Promise<number> {
  return isCompressible(name) && content.length >= LEAST ? (await packed(content)).length : content.length;
}
