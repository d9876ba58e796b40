/** What changed on a node since it was last drawn. */
export const Change = {
  /** Place, size, scale or turn. */
  PLACE: 1,
  /** Alpha, visibility, blend mode, grey, filters or mask. */
  LOOK: 2,
  CHILDREN: 4,
  /** The node's own content: picture, text or lines. */
  CONTENT: 8,
  ALL: 15,
} as const;

/** The object that draws a node. Only the renderer creates them. */
export interface NodePicture {
  /** Called at the first change of the node since the last frame. */
  markChanged(): void;
  destroy(): void;
}
