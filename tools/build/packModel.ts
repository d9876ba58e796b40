import { brotliCompressSync, constants } from 'node:zlib';
import { MeshoptEncoder } from 'meshoptimizer/encoder';

const EXTENSION = 'EXT_meshopt_compression';
const JSON_CHUNK = 0x4e4f534a;
const BIN_CHUNK = 0x004e4942;
const HEADER = 12;
const CHUNK_HEADER = 8;
const TRIANGLES = 4;
/** Parts with fewer bytes than this would grow by packing. */
const LEAST = 64;

const BYTES: Record<number, number> = { 5120: 1, 5121: 1, 5122: 2, 5123: 2, 5125: 4, 5126: 4 };
const COUNTS: Record<string, number> = { SCALAR: 1, VEC2: 2, VEC3: 3, VEC4: 4, MAT4: 16 };

interface Accessor {
  bufferView?: number;
  byteOffset?: number;
  componentType: number;
  count: number;
  type: string;
}

interface BufferView {
  buffer: number;
  byteOffset?: number;
  byteLength: number;
  byteStride?: number;
  extensions?: Record<string, object>;
}

interface Model {
  accessors?: Accessor[];
  bufferViews?: BufferView[];
  buffers?: { byteLength: number; extensions?: Record<string, object> }[];
  meshes?: { primitives: { indices?: number; mode?: number }[] }[];
  extensionsUsed?: string[];
  extensionsRequired?: string[];
}

/** Packs the vertices and triangles of a .glb without loss. Only the first corner of a triangle may change. */
export async function packModel(glb: Buffer): Promise<Buffer> {
  await MeshoptEncoder.ready;
  const length = glb.readUInt32LE(HEADER);
  const model = JSON.parse(glb.toString('utf8', HEADER + CHUNK_HEADER, HEADER + CHUNK_HEADER + length)) as Model;
  const bin = glb.subarray(HEADER + CHUNK_HEADER + length + CHUNK_HEADER);
  const { bufferViews = [], buffers = [] } = model;
  const indices = indexViews(model);
  const parts: Buffer[] = [];
  let offset = 0;
  bufferViews.forEach((view, i) => {
    const { byteOffset = 0, byteLength } = view;
    const plain = bin.subarray(byteOffset, byteOffset + byteLength);
    const size = rowSize(model, i);
    const count = byteLength / size;
    const mode = indices.has(i) ? 'TRIANGLES' : 'ATTRIBUTES';
    const canPack = byteLength >= LEAST && (mode === 'TRIANGLES' ? count % 3 === 0 : size % 4 === 0);
    const packed = canPack ? Buffer.from(MeshoptEncoder.encodeGltfBuffer(plain, count, size, mode, 0)) : plain;
    const isSmaller = canPack && compressedSize(packed) < compressedSize(plain);
    if (isSmaller) {
      view.extensions = { [EXTENSION]: { buffer: 0, byteOffset: offset, byteLength: packed.length, byteStride: size, count, mode } };
      view.buffer = 1;
    } else {
      view.byteOffset = offset;
    }
    const part = isSmaller ? packed : plain;
    parts.push(part, Buffer.alloc(-part.length & 3));
    offset += (part.length + 3) & ~3;
  });
  if (!bufferViews.some(({ extensions }) => extensions)) return glb;
  model.buffers = [{ byteLength: offset }, { byteLength: buffers[0]!.byteLength, extensions: { [EXTENSION]: { fallback: true } } }];
  for (const list of ['extensionsUsed', 'extensionsRequired'] as const) model[list] = [...(model[list] ?? []), EXTENSION];
  return join(model, Buffer.concat(parts));
}

/** The size of a part after the server's compression. Some parts get smaller by that alone, and aren't packed. */
const compressedSize = (part: Buffer) => brotliCompressSync(part, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }).length;

/** The buffer views with triangle indices. */
function indexViews({ meshes = [], accessors = [] }: Model): Set<number> {
  const primitives = meshes.flatMap(mesh => mesh.primitives).filter(({ mode = TRIANGLES }) => mode === TRIANGLES);
  return new Set(primitives.flatMap(({ indices }) => (indices === undefined ? [] : accessors[indices]!.bufferView!)));
}

/** Bytes per element of a part. It's 1 for parts with several kinds of elements, as in clips, which get smaller without packing. */
function rowSize({ accessors = [], bufferViews = [] }: Model, view: number): number {
  const [first, ...others] = accessors.filter(({ bufferView }) => bufferView === view);
  if (!first || others.length > 0) return 1;
  return bufferViews[view]!.byteStride ?? BYTES[first.componentType]! * COUNTS[first.type]!;
}

function join(model: Model, bin: Buffer): Buffer {
  const text = Buffer.from(JSON.stringify(model));
  const json = Buffer.concat([text, Buffer.alloc(-text.length & 3, ' ')]);
  const head = (length: number, kind: number) => {
    const bytes = Buffer.alloc(CHUNK_HEADER);
    bytes.writeUInt32LE(length, 0);
    bytes.writeUInt32LE(kind, 4);
    return bytes;
  };
  const header = Buffer.from('glTF\x02\0\0\0\0\0\0\0', 'latin1');
  header.writeUInt32LE(HEADER + 2 * CHUNK_HEADER + json.length + bin.length, 8);
  return Buffer.concat([header, head(json.length, JSON_CHUNK), json, head(bin.length, BIN_CHUNK), bin]);
}
