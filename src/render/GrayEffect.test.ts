import { expect, it } from 'vitest';
import { GrayEffect } from './GrayEffect.ts';

it.each([
  ['by default', undefined, 1, 1 / 180],
  ['while struggling', 1 / 120, 60, 0.5],
  ['when it is over', 1 / 120, 500, 1],
  ['at once', 2, 1, 1],
])('the picture greys with the frames that are drawn: %s', (_case, speed, frames, degree) => {
  const effect = new GrayEffect();
  if (speed !== undefined) effect.setSpeed(speed);
  for (let i = 0; i < frames; i++) effect.render({ blit: () => {} });
  expect(effect.shaderData.getNumber('u_Degree')).toBeCloseTo(degree, 10);
});
