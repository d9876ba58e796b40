/** The result of a node's step. */
export enum BTStatus {
  Running,
  Success,
  Fail,
}
