declare module 'subset-font' {
  /** The font with nothing but these letters. */
  export default function subsetFont(font: Buffer, letters: string, options: { targetFormat: 'sfnt' | 'woff2' }): Promise<Buffer>;
}
