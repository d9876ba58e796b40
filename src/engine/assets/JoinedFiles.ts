/** Reads a file; `missing` when it isn't there, so that nobody asks again. Rejects when asking again may help. */
export type FileSource = (url: string) => Promise<ArrayBuffer | 'missing'>;

/** "tables-1f.txt#120+40" are forty bytes of a file that holds many others, from its 120th on. */
const PART = /^(.*)#(\d+)\+(\d+)$/;

interface Whole {
  readonly bytes: ReturnType<FileSource>;
  /** How much of it has been handed out. */
  given: number;
}

/** Small files that the build has joined travel as one, and are handed out one by one. */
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
    // Whoever asks once more finds it in the browser's cache.
    if (whole.given >= bytes.byteLength) this.wholes.delete(file);
    return bytes.slice(Number(from), Number(from) + Number(length));
  };

  private open(file: string): Whole {
    const whole = { bytes: this.source(file), given: 0 };
    this.wholes.set(file, whole);
    // What didn't come is asked for again.
    const forget = () => this.wholes.delete(file);
    whole.bytes.then(bytes => bytes === 'missing' && forget(), forget);
    return whole;
  }
}
