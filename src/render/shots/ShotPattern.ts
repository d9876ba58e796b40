/** What a shot asks of the way to play that is in force. It owns the waits that end with the match. */
export interface ShotPattern {
  addCameraControl(): void;
  removeCameraControl(): void;
}
