const LETTERS = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';

/** Like `btoa`: each character is one byte. */
export function toBase64(text: string): string {
  let out = '';
  for (let i = 0; i < text.length; i += 3) {
    const bits = (text.charCodeAt(i) << 16) | (text.charCodeAt(i + 1) << 8) | text.charCodeAt(i + 2);
    const letters = Array.from({ length: 4 }, (_, n) => LETTERS[(bits >> (18 - 6 * n)) & 63]!).join('');
    const bytes = Math.min(3, text.length - i);
    out += letters.slice(0, bytes + 1).padEnd(4, '=');
  }
  return out;
}

/** Like `atob`. */
export function fromBase64(text: string): string {
  let out = '';
  let bits = 0;
  let count = 0;
  for (const letter of text.replace(/=+$/, '')) {
    bits = ((bits << 6) | LETTERS.indexOf(letter)) & 0xffffff;
    count += 6;
    if (count < 8) continue;
    count -= 8;
    out += String.fromCharCode((bits >> count) & 255);
  }
  return out;
}
