/** What a step of a tree led to. */
export enum BTStatus {
  Running,
  Success,
  Fail,
}
