import { readdir, readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize, sep } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

const TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.atlas': 'application/json; charset=utf-8',
  '.txt': 'text/plain; charset=utf-8',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.glb': 'model/gltf-binary',
};

/** File types that are worth compressing. Pictures and sounds already are. */
const COMPRESSIBLE = new Set(['.html', '.js', '.css', '.json', '.atlas', '.txt', '.svg', '.glb']);

const STAMPED = /-[\w-]{8}\.\w+$/;

/** The extension of files that the build has already compressed. */
export const PACKED = '.br';

export const isCompressible = (file: string): boolean => COMPRESSIBLE.has(extname(file));

/** Whether the file's name contains a hash, which the build adds. The content of such files never changes. */
export const hasHash = (file: string): boolean => STAMPED.test(file);

const squeeze = promisify(brotliCompress);

interface Page {
  modified: number;
  plain: Buffer;
  small?: Buffer;
}

/** Serves everything that doesn't belong to the game server. */
export interface PageSource {
  serve(path: string, request: IncomingMessage, response: ServerResponse): unknown;
}

/** Serves the files of a folder. */
export class Pages implements PageSource {
  /** Files that were read and compressed, or still are. Simultaneous requests share the same work. */
  private readonly known = new Map<string, { modified: number; size: number; page: Promise<Page> }>();
  private isHeld = false;

  constructor(private readonly folder: string) {}

  /** Reads all files into memory, so that later changes in the folder have no effect. */
  async readAll(): Promise<void> {
    const names = await readdir(this.folder, { recursive: true });
    await Promise.all(names.filter(name => !name.endsWith(PACKED)).map(name => this.read(join(this.folder, name))));
    this.isHeld = true;
  }

  async serve(path: string, request: IncomingMessage, response: ServerResponse): Promise<void> {
    const file = this.fileOf(path);
    const page = file && (await this.read(file));
    if (!page) {
      response.writeHead(404, { 'Content-Type': 'text/plain' }).end('Not found');
      return;
    }
    const tag = `"${page.modified.toString(36)}-${page.plain.length.toString(36)}"`;
    const isSmall = page.small && String(request.headers['accept-encoding']).includes('br');
    response.setHeader('ETag', tag);
    response.setHeader('Vary', 'Accept-Encoding');
    response.setHeader('Cache-Control', hasHash(file) ? 'public, max-age=31536000, immutable' : 'no-cache');
    if (request.headers['if-none-match'] === tag) {
      response.writeHead(304).end();
      return;
    }
    const body = isSmall ? page.small! : page.plain;
    if (isSmall) response.setHeader('Content-Encoding', 'br');
    response.writeHead(200, { 'Content-Type': TYPES[extname(file)] ?? 'application/octet-stream', 'Content-Length': body.length });
    response.end(request.method === 'HEAD' ? undefined : body);
  }

  /** The path of the requested file. Undefined if it's outside the folder. */
  private fileOf(path: string): string | undefined {
    let name: string;
    try {
      name = normalize(decodeURIComponent(path === '/' ? '/index.html' : path));
    } catch {
      return undefined;
    }
    return name.includes('\0') || name.split(sep).includes('..') ? undefined : join(this.folder, name);
  }

  private async read(file: string): Promise<Page | undefined> {
    if (this.isHeld) return this.known.get(file)?.page;
    const info = await stat(file).catch(() => undefined);
    if (!info?.isFile()) return undefined;
    const { mtimeMs: modified, size } = info;
    const known = this.known.get(file);
    // Two changes within milliseconds can have the same time.
    if (known?.modified === modified && known.size === size) return known.page;
    const page = pack(file, modified);
    this.known.set(file, { modified, size, page });
    page.catch(() => this.known.delete(file));
    return page;
  }
}

async function pack(file: string, modified: number): Promise<Page> {
  const plain = await readFile(file);
  const quickly = () => squeeze(plain, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } });
  const small = isCompressible(file) ? await readFile(file + PACKED).catch(quickly) : undefined;
  return { modified, plain, small };
}
