/** `fileconfig.json`: which atlas, or which small file, holds which pictures, so that a picture is found by its own path. */
export interface AtlasIndex {
  atlases: Record<string, string[]>;
}

/** One `.atlas` file: where each picture lies on its pages. Pages are files in the same folder. */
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
  /** Size before clear borders were trimmed, and the trimmed picture's offset in it. Absent: not trimmed. */
  fullWidth?: number;
  fullHeight?: number;
  offsetX?: number;
  offsetY?: number;
}
