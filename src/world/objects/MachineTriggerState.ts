export enum MachineTriggerState {
  StandBy,
  /** Somebody is filling it. */
  triggering,
  /** Full. */
  triggered,
}
