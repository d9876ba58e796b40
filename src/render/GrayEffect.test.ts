import { expect, it } from 'vitest';
import { freshEngine } from '../engine/testing.ts';
import { clock } from '../engine/time/clock.ts';
import { FRAME_MS } from '../engine/time/frames.ts';
import { GrayEffect } from './GrayEffect.ts';

it.each([
  ['by default', undefined, 1, 1 / 180],
  ['while struggling', 1 / 120, 60, 0.5],
  ['after the struggle', 1 / 120, 500, 1],
  ['at once', 2, 1, 1],
])('the picture greys: %s', (_case, speed, frames, degree) => {
  freshEngine();
  const effect = new GrayEffect();
  if (speed !== undefined) effect.setSpeed(speed);
  for (let i = 0; i < frames; i++) {
    clock.advance(FRAME_MS);
    effect.render({ blit: () => {} });
  }
  expect(effect.shaderData.getNumber('u_Degree')).toBeCloseTo(degree, 4);
});
