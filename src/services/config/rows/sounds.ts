/** `cfg/sound.json` */
export interface SoundRow {
  key: string;
  /** A file, or several of which one is drawn for each play. */
  value: string | string[];
  /** Its folder. */
  soundPath: string;
  /** Fetched before it is first needed. */
  isLoad: boolean;
  readType: number;
}
