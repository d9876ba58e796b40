/** `cfg/sound.json` */
export interface SoundRow {
  key: string;
  /** A file name, or several from which one is chosen at random each time. */
  value: string | string[];
  /** Its folder. */
  soundPath: string;
  /** Whether it's loaded before it's needed. */
  isLoad: boolean;
  readType: number;
}
