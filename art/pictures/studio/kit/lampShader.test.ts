import { expect, it } from 'vitest';
import { surfaceFragment } from '../../../../src/engine/materials/surfaceShader.ts';
import { withLamps } from './lampShader.ts';

it("still finds the lines that it replaces in the game's shader", () => {
  expect(withLamps(surfaceFragment).match(/\blamps\(/g)).toHaveLength(5);
});
