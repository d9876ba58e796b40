import { forgetReports } from './core/report.ts';
import { inputLock } from './core/inputLock.ts';
import { pool } from './core/pool.ts';
import { random } from './core/random.ts';
import { engine } from './Engine.ts';
import { keyboard } from './host/keyboard.ts';
import { stage } from './stage/stage.ts';
import { breathe } from './time/breathe.ts';
import { clock } from './time/clock.ts';
import { FRAME_MS } from './time/frames.ts';
import { timer, wallTimer } from './time/timer.ts';
import { tween } from './time/tween.ts';

/** The time at which simulated runs start: 2024-01-01 00:00 UTC. */
export const START_NOW = 1_704_067_200_000;

/** Empties the stage, stops everything, and resets time and random numbers. */
export function freshEngine(seed = 1): void {
  // First, because nodes may start something when they're destroyed.
  stage.reset();
  clock.reset();
  timer.reset();
  wallTimer.reset();
  tween.reset();
  inputLock.reset();
  keyboard.reset();
  pool.clear();
  random.seed(seed);
  forgetReports();
  engine.useSteppedTime(START_NOW);
  // These timers use the clock that was just set.
  wallTimer.update(clock.now(), 0);
}

/** Runs this many frames. After each one, pending promises can continue. */
export async function steps(frames: number, ms = FRAME_MS): Promise<void> {
  for (let i = 0; i < frames; i++) {
    engine.step(ms);
    await breathe();
  }
}

/** Runs as many frames as this time takes. */
export async function pass(ms: number): Promise<void> {
  await steps(Math.ceil(ms / FRAME_MS - 1e-6));
}
