/** Reads a file. Returns `missing` if it doesn't exist, so that there's no retry. Rejects if a retry may help. */
export type FileSource = (url: string) => Promise<ArrayBuffer | 'missing'>;

/** "tables-1f.txt#120+40" means 40 bytes from position 120 of a joined file. */
const PART = /^(.*)#(\d+)\+(\d+)$/;

interface Whole {
  readonly bytes: ReturnType<FileSource>;
  /** How many of its bytes have been read. */
  given: number;
}

/** Reads small files that the build has joined into larger ones. Each joined file is downloaded once. */
export class JoinedFiles {
  private readonly wholes = new Map<string, Whole>();

  constructor(private readonly source: FileSource) {}

  readonly read: FileSource = async url => {
    const [, file, from, length] = PART.exec(url) ?? [];
    if (file === undefined) return this.source(url);
    const whole = this.wholes.get(file) ?? this.open(file);
    const bytes = await whole.bytes;
    if (bytes === 'missing') return bytes;
    whole.given += Number(length);
    // All parts have been read. If one is needed again, the browser's cache still has the file.
    if (whole.given >= bytes.byteLength) this.wholes.delete(file);
    return bytes.slice(Number(from), Number(from) + Number(length));
  };

  private open(file: string): Whole {
    const whole = { bytes: this.source(file), given: 0 };
    this.wholes.set(file, whole);
    // A failed download isn't kept, so the next request tries again.
    const forget = () => this.wholes.delete(file);
    whole.bytes.then(bytes => bytes === 'missing' && forget(), forget);
    return whole;
  }
}
