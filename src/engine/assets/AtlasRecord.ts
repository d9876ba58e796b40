/** `fileconfig.json`: lists the pictures in each atlas or small file, so that a picture can be found by its own path. */
export interface AtlasIndex {
  atlases: Record<string, string[]>;
}

/** An `.atlas` file: the positions of the pictures on its pages, which are image files in the same folder. */
export interface AtlasRecord {
  pages: string[];
  frames: Record<string, AtlasFrame>;
}

export interface AtlasFrame {
  page: number;
  /** Place on the page. */
  x: number;
  y: number;
  w: number;
  h: number;
  /** The width before transparent borders were trimmed. Undefined if nothing was trimmed. */
  fullWidth?: number;
  /** The height before transparent borders were trimmed. */
  fullHeight?: number;
  /** The width of the trimmed border on the left. */
  offsetX?: number;
  /** The height of the trimmed border at the top. */
  offsetY?: number;
}
