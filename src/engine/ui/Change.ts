/** What changed on a node since it was last drawn. */
export const Change = {
  /** Place, size, scale or turn. */
  PLACE: 1,
  /** Alpha, visibility, blending, greyness, filters, mask. */
  LOOK: 2,
  CHILDREN: 4,
  /** What the node itself draws: picture, text, lines. */
  CONTENT: 8,
  ALL: 15,
} as const;

/** The drawn side of a node. Only a renderer makes them. */
export interface NodePicture {
  /** The node changed for the first time since the last frame. */
  markChanged(): void;
  destroy(): void;
}
