import { runtime } from './findRuntime.ts';

/** A host opens a game once. */
export function claimTab(_onLost: () => void): void {}

export function reloadPage(): void {
  runtime.restartMiniProgram?.({});
}
