import { expect, it } from 'vitest';
import { surfaceFragment } from '../../../../src/engine/materials/surfaceShader.ts';
import { withLamps } from './lampShader.ts';

it("still finds its places in the shader of the game's surfaces", () => {
  expect(withLamps(surfaceFragment).match(/\blamps\(/g)).toHaveLength(5);
});
