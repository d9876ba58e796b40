declare module '../tree/BTDataName.ts' {
  interface Blackboard {
    KeyBoradInput: KeyBoardInput;
  }
}

/** The last report of the player's joystick, or of the keys that replace it. */
export class KeyBoardInput {
  /** The direction in degrees: 0 toward the camera, 90 right, 180 away from it, 270 left. */
  rockerDeg = 0;
  /** How far it's pushed, 0 to 1. −1 until the first report of a match: the figure then doesn't even play its idle clip. */
  rockerPer = -1;
  /** The camera's yaw in the last drawn frame. */
  cameraRtY = 0;
  /** Whether sneaking is switched on. */
  click_SneakBtn = false;

  reset(): void {
    this.rockerDeg = 0;
    this.rockerPer = -1;
    this.cameraRtY = 0;
    this.click_SneakBtn = false;
  }
}
