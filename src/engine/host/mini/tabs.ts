import { runtime } from './findRuntime.ts';

/** Nothing to do: a host opens the game only once. */
export function claimTab(_onLost: () => void): void {}

export function reloadPage(): void {
  runtime.restartMiniProgram?.({});
}
