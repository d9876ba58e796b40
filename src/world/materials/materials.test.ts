import { beforeAll, describe, expect, it } from 'vitest';
import type { MultiPassMaterial } from '../../engine/materials/MultiPassMaterial.ts';
import { Color } from '../../engine/math/Color.ts';
import { GhostMaterial } from './GhostMaterial.ts';
import { PerspectiveGhostMaterial } from './PerspectiveGhostMaterial.ts';
import { PerspectiveMaterial } from './PerspectiveMaterial.ts';
import { PerspectiveUnlitMaterial } from './PerspectiveUnlitMaterial.ts';
import { ShaderInit } from './ShaderInit.ts';
import { XRayEffectMaterial } from './XRayEffectMaterial.ts';
import { XRayMaterial } from './XRayMaterial.ts';

/** Each pass as "depth test, writes depth, blending". */
const passes = (material: MultiPassMaterial) =>
  material.passes.map(({ states }) => `${states.depthTest} ${states.depthWrite ? 'writes' : 'reads'} ${states.blend}`);

beforeAll(() => ShaderInit.instance.init());

describe('hidden parts are drawn differently from visible ones', () => {
  it.each([
    ['XRay', () => new XRayMaterial(), ['greater reads alpha', 'greater reads alpha', 'less writes alpha']],
    ['XRay without blending', () => new XRayMaterial(false), ['greater reads add', 'greater reads veil', 'less writes off']],
    ['Perspective', () => new PerspectiveMaterial(), ['greater reads alpha', 'less writes alpha']],
    ['XRayEffect', () => new XRayEffectMaterial(), ['greater reads alpha', 'less writes alpha']],
    ['PerspectiveUnlit', () => new PerspectiveUnlitMaterial(), ['greater reads add', 'less writes off']],
    ['Ghost', () => new GhostMaterial(), ['less reads alpha']],
    ['PerspectiveGhost', () => new PerspectiveGhostMaterial(), ['greater reads alpha', 'less writes alpha']],
  ])('%s', (_name, make, expected) => {
    expect(passes(make())).toEqual(expected);
    expect(passes(make().clone())).toEqual(expected);
  });
});

describe('render mode', () => {
  it('overrides the depth test of all passes when it is set later', () => {
    const material = new PerspectiveMaterial();
    material.renderMode = 3;
    expect(passes(material)[0]).toBe('greater reads alpha');
    material.renderMode = 0;
    expect(passes(material)).toEqual(['less writes off', 'less writes off']);
    expect(() => (material.renderMode = 4)).toThrow('Material:renderMode value error.');
  });
});

describe('rim colour', () => {
  it('alpha applies to the current colour', () => {
    const material = new GhostMaterial();
    const old = material.rimColor;
    material.rimColor = new Color(1, 0, 0, 1);
    material.rimColorA = 0.3;
    expect([old.a, material.rimColor.a]).toEqual([1, 0.3]);
  });
});
