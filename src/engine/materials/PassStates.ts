import {
  AddEquation,
  BackSide,
  CustomBlending,
  DoubleSide,
  FrontSide,
  GreaterDepth,
  LessEqualDepth,
  NoBlending,
  OneFactor,
  OneMinusSrcAlphaFactor,
  OneMinusSrcColorFactor,
  SrcAlphaFactor,
  ZeroFactor,
  type ShaderMaterial,
} from 'three';

/** How a pass meets what is already drawn. */
export interface PassStates {
  /** less: where nothing lies before it; greater: only where something does. */
  depthTest: 'less' | 'greater' | 'off';
  depthWrite: boolean;
  cull: 'back' | 'front' | 'none';
  /** alpha: mixed by its alpha; add: its light is added; veil: added, and what is behind it fades where it is bright. */
  blend: 'off' | 'alpha' | 'add' | 'veil';
}

export const OPAQUE_STATES: Readonly<PassStates> = { depthTest: 'less', depthWrite: true, cull: 'back', blend: 'off' };

const SIDES = { back: FrontSide, front: BackSide, none: DoubleSide };

const TARGETS = { off: ZeroFactor, alpha: OneMinusSrcAlphaFactor, add: OneFactor, veil: OneMinusSrcColorFactor };

export function applyStates(states: PassStates, pass: ShaderMaterial): void {
  pass.depthTest = states.depthTest !== 'off';
  pass.depthFunc = states.depthTest === 'greater' ? GreaterDepth : LessEqualDepth;
  pass.depthWrite = states.depthWrite;
  pass.side = SIDES[states.cull];
  pass.blending = states.blend === 'off' ? NoBlending : CustomBlending;
  pass.blendEquation = AddEquation;
  pass.blendSrc = SrcAlphaFactor;
  pass.blendDst = TARGETS[states.blend];
  // The picture's own alpha stays right where the 2D layer puts it through a filter.
  pass.blendSrcAlpha = states.blend === 'add' ? ZeroFactor : OneFactor;
  pass.blendDstAlpha = states.blend === 'add' ? OneFactor : OneMinusSrcAlphaFactor;
}
