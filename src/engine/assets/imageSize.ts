interface Size {
  width: number;
  height: number;
}

/** Reads the size from a picture's file header, for environments that can't decode pictures. */
export function imageSize(bytes: ArrayBuffer): Size | undefined {
  const view = new DataView(bytes);
  if (view.byteLength < 30) return undefined;
  if (view.getUint32(0) === 0x89504e47) return { width: view.getUint32(16), height: view.getUint32(20) };
  if (view.getUint16(0) === 0xffd8) return jpegSize(view);
  if (view.getUint32(0) === 0x52494646 && view.getUint32(8) === 0x57454250) return webpSize(view);
  return undefined;
}

function jpegSize(view: DataView): Size | undefined {
  for (let at = 2; at + 9 < view.byteLength; at += 2 + view.getUint16(at + 2)) {
    const marker = view.getUint8(at + 1);
    // The start of a frame, which has the size. C4, C8 and CC are tables.
    if (marker >= 0xc0 && marker <= 0xcf && marker !== 0xc4 && marker !== 0xc8 && marker !== 0xcc) return { width: view.getUint16(at + 7), height: view.getUint16(at + 5) };
  }
  return undefined;
}

function webpSize(view: DataView): Size | undefined {
  const small = (at: number) => view.getUint16(at, true) & 0x3fff;
  const long = (at: number) => 1 + (view.getUint16(at, true) | (view.getUint8(at + 2) << 16));
  switch (view.getUint8(15)) {
    case 0x20: // "VP8 "
      return { width: small(26), height: small(28) };
    case 0x4c: { // "VP8L"
      const bits = view.getUint32(21, true);
      return { width: 1 + (bits & 0x3fff), height: 1 + ((bits >>> 14) & 0x3fff) };
    }
    case 0x58: // "VP8X"
      return { width: long(24), height: long(27) };
    default:
      return undefined;
  }
}
