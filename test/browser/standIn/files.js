import { answer } from './bare.js';

/** The files of a package. Those of its subpackages can't be read before `loadSubpackage`. */
export class Files {
  loaded = new Set();

  constructor(subpackages) {
    this.subpackages = subpackages;
  }

  /** The address of a file on the stand-in's server; undefined if the host wouldn't find it. */
  resolve(path) {
    if (/^(https?:|data:)/.test(path)) return path;
    const clean = path.replace(/^\.?\//, '');
    const owner = this.subpackages.find(({ root }) => clean.startsWith(root));
    return owner && !this.loaded.has(owner.name) ? undefined : `/package/${clean}`;
  }

  readFile = option => {
    const missing = { errMsg: `readFile:fail no such file or directory, open ${option.filePath}`, errno: 1300002 };
    const at = this.resolve(option.filePath);
    if (!at) return void setTimeout(() => answer(option, false, missing));
    window.fetch(at).then(async response => {
      if (!response.ok) return answer(option, false, missing);
      answer(option, true, { errMsg: 'readFile:ok', data: option.encoding ? await response.text() : await response.arrayBuffer() });
    }, error => answer(option, false, { errMsg: String(error) }));
  };

  loadSubpackage = option => {
    const isKnown = this.subpackages.some(({ name }) => name === option.name);
    const listeners = [];
    setTimeout(() => {
      for (const tell of listeners) tell({ progress: 50, totalBytesWritten: 1, totalBytesExpectedToWrite: 2 });
      if (isKnown) this.loaded.add(option.name);
      answer(option, isKnown, { errMsg: isKnown ? 'loadSubpackage:ok' : 'loadSubpackage:fail' });
    }, 50);
    return { onProgressUpdate: tell => listeners.push(tell) };
  };

  /** Loads a TrueType font, the only kind that hosts read, and returns the name of its family synchronously. */
  loadFont = path => {
    const asked = new window.XMLHttpRequest();
    asked.open('GET', this.resolve(path), false);
    asked.overrideMimeType('text/plain; charset=x-user-defined');
    asked.send();
    if (asked.status !== 200) return null;
    const bytes = Uint8Array.from(asked.responseText, sign => sign.charCodeAt(0) & 255);
    const family = familyOf(bytes);
    if (family) window.document.fonts.add(new window.FontFace(family, bytes.buffer));
    return family;
  };
}

/** Reads the name of the family from a TrueType file. */
function familyOf({ buffer }) {
  const view = new DataView(buffer);
  const tables = Array.from({ length: view.getUint16(4) }, (_, i) => 12 + i * 16);
  const names = tables.find(entry => view.getUint32(entry) === 0x6e616d65);
  if (view.getUint32(0) !== 0x00010000 || !names) return null;
  const table = view.getUint32(names + 8);
  const texts = table + view.getUint16(table + 4);
  const records = Array.from({ length: view.getUint16(table + 2) }, (_, i) => table + 6 + i * 12);
  const record = records.find(at => view.getUint16(at) === 3 && view.getUint16(at + 6) === 1);
  if (!record) return null;
  const from = texts + view.getUint16(record + 10);
  return String.fromCharCode(...Array.from({ length: view.getUint16(record + 8) / 2 }, (_, i) => view.getUint16(from + i * 2)));
}
