import { crc32, deflateSync } from 'node:zlib';

const SIGNATURE = Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]);
/** The PNG format's colour type for each number of channels: grey, grey with alpha, colour, colour with alpha. */
const COLOR_TYPES = { 1: 0, 3: 2, 2: 4, 4: 6 };

function chunk(name, data) {
  const body = Buffer.concat([Buffer.from(name), data]);
  const frame = Buffer.alloc(8);
  frame.writeUInt32BE(data.length, 0);
  frame.writeUInt32BE(crc32(body), 4);
  return Buffer.concat([frame.subarray(0, 4), body, frame.subarray(4)]);
}

/** Creates a PNG file. Pictures of light are grey, which makes the files a third as large. The game colours them. */
export function png({ width, height, parts, bytes }) {
  const header = Buffer.alloc(13);
  header.writeUInt32BE(width, 0);
  header.writeUInt32BE(height, 4);
  header.set([8, COLOR_TYPES[parts], 0, 0, 0], 8);
  const row = width * parts;
  const lines = Buffer.alloc((row + 1) * height);
  // Stores each byte as the difference to the one above, which compresses best for soft pictures.
  for (let y = 0; y < height; y++) {
    lines[y * (row + 1)] = 2;
    for (let i = 0; i < row; i++) lines[y * (row + 1) + 1 + i] = bytes[y * row + i] - (y > 0 ? bytes[(y - 1) * row + i] : 0);
  }
  return Buffer.concat([SIGNATURE, chunk('IHDR', header), chunk('IDAT', deflateSync(lines, { level: 9 })), chunk('IEND', Buffer.alloc(0))]);
}
