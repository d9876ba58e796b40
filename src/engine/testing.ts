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

/** 2024-01-01 00:00 UTC: where stepped runs begin. */
export const START_NOW = 1_704_067_200_000;

/** Empties the stage, stops all that runs and starts time and chance anew. */
export function freshEngine(seed = 1): void {
  // First, for what ends may start something.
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
  // The wall's timers measure by the clock that has just been set.
  wallTimer.update(clock.now(), 0);
}

/** Moves the game on by so many frames, and lets what waits for a frame go on after it. */
export async function steps(frames: number, ms = FRAME_MS): Promise<void> {
  for (let i = 0; i < frames; i++) {
    engine.step(ms);
    await breathe();
  }
}

/** Moves the game on by so much time. */
export async function pass(ms: number): Promise<void> {
  await steps(Math.ceil(ms / FRAME_MS - 1e-6));
}
