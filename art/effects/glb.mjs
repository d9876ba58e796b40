const FLOAT = 5126;
const SHORT = 5123;

/**
 * Creates a .glb file from small meshes: `[{ name, material, corners: [{ place, uv, color }], triangles: [[a, b, c]]
 * }]`. Colours are [r, g, b, a] and optional.
 */
export function glb(meshes) {
  const chunks = [];
  const views = [];
  const accessors = [];
  let length = 0;
  const add = (array, type, componentType, bounds) => {
    const bytes = Buffer.from(array.buffer);
    const padded = Buffer.concat([bytes, Buffer.alloc((4 - (bytes.length % 4)) % 4)]);
    views.push({ buffer: 0, byteOffset: length, byteLength: bytes.length });
    chunks.push(padded);
    length += padded.length;
    const parts = { SCALAR: 1, VEC2: 2, VEC3: 3, VEC4: 4 }[type];
    accessors.push({ bufferView: views.length - 1, componentType, count: array.length / parts, type, ...bounds });
    return accessors.length - 1;
  };
  const materials = [...new Set(meshes.map(({ material }) => material))];
  const written = meshes.map(({ name, material, corners, triangles }) => {
    const places = corners.map(({ place }) => place);
    const bound = pick => [0, 1, 2].map(axis => Math.fround(pick(...places.map(place => place[axis]))));
    const attributes = {
      POSITION: add(new Float32Array(places.flat()), 'VEC3', FLOAT, { min: bound(Math.min), max: bound(Math.max) }),
      TEXCOORD_0: add(new Float32Array(corners.flatMap(({ uv }) => uv)), 'VEC2', FLOAT),
    };
    if (corners[0].normal) attributes.NORMAL = add(new Float32Array(corners.flatMap(({ normal }) => normal)), 'VEC3', FLOAT);
    if (corners[0].color) attributes.COLOR_0 = add(new Float32Array(corners.flatMap(({ color }) => color)), 'VEC4', FLOAT);
    return { name, primitives: [{ attributes, indices: add(new Uint16Array(triangles.flat()), 'SCALAR', SHORT), material: materials.indexOf(material) }] };
  });
  const json = JSON.stringify({
    asset: { version: '2.0' },
    scene: 0,
    scenes: [{ nodes: meshes.map((_, i) => i) }],
    nodes: meshes.map(({ name }, mesh) => ({ name, mesh })),
    meshes: written,
    materials: materials.map(name => ({ name })),
    accessors,
    bufferViews: views,
    buffers: [{ byteLength: length }],
  });
  return packed([[0x4e4f534a, Buffer.from(json.padEnd(Math.ceil(json.length / 4) * 4))], [0x004e4942, Buffer.concat(chunks)]]);
}

function packed(parts) {
  const body = parts.flatMap(([kind, data]) => {
    const head = Buffer.alloc(8);
    head.writeUInt32LE(data.length, 0);
    head.writeUInt32LE(kind, 4);
    return [head, data];
  });
  const head = Buffer.alloc(12);
  head.writeUInt32LE(0x46546c67, 0);
  head.writeUInt32LE(2, 4);
  head.writeUInt32LE(12 + body.reduce((sum, part) => sum + part.length, 0), 8);
  return Buffer.concat([head, ...body]);
}
