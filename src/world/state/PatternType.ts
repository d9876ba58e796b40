/** The kinds of match. */
export enum PatternType {
  /** The player hides. */
  Normal,
  /** The player hunts. */
  CatcherIII,
  /** The tutorial. */
  Guide,
}
