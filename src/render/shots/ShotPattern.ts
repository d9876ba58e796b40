/** What a shot asks of the way to play that is in force. It owns the waits that end with the match. */
export interface ShotPattern {
  bossIsEnter: boolean;
  startCheckObj(): void;
  stopCheckObj(): void;
  addRockerControl(): void;
  removeRockerControl(): void;
  addCameraControl(): void;
  removeCameraControl(): void;
}
