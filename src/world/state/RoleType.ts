/** The kinds of figures. */
export enum RoleType {
  /** A hider, whether the player or an AI plays it. */
  Player,
  /** A converted hider. */
  Puppet,
  /** A hunter's minion. */
  Monster,
  Boss,
  robot,
}
