/** The maps that can be played on, by the ids of their rows in `cfg/scene.json`. */
export enum MapId {
  /** The castle of the tutorial. */
  Tutorial = 100,
  Castle = 105,
  Forest = 106,
}
