/** The number of characters that one call can safely convert. */
const CHUNK = 4000;

/** The part of `TextDecoder` that the game uses. */
export class Utf8Decoder {
  decode(input: ArrayBuffer | ArrayBufferView): string {
    const bytes = ArrayBuffer.isView(input) ? new Uint8Array(input.buffer, input.byteOffset, input.byteLength) : new Uint8Array(input);
    let text = '';
    let units: number[] = [];
    for (let i = 0; i < bytes.length; ) {
      const first = bytes[i++]!;
      const more = first < 0x80 ? 0 : first < 0xe0 ? 1 : first < 0xf0 ? 2 : 3;
      let code = more === 0 ? first : first & (0x3f >> more);
      for (let n = 0; n < more; n++) code = (code << 6) | (bytes[i++]! & 0x3f);
      if (code > 0xffff) units.push(0xd7c0 + (code >> 10), 0xdc00 + (code & 0x3ff));
      else units.push(code);
      if (units.length < CHUNK) continue;
      text += String.fromCharCode(...units);
      units = [];
    }
    return text + String.fromCharCode(...units);
  }
}

/** The part of `TextEncoder` that the game uses. */
export class Utf8Encoder {
  encode(text: string): Uint8Array {
    return Uint8Array.from(unescape(encodeURIComponent(text)), byte => byte.charCodeAt(0));
  }
}
