import { timeOnce } from '../engine/time/waits.ts';

const STEP_MS = 50;

export async function until(isSo: () => unknown): Promise<void> {
  while (!isSo()) await timeOnce(STEP_MS, until);
}
