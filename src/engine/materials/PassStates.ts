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

/** How a pass is combined with what is already drawn. */
export interface PassStates {
  /** less: only draws what is in front of everything else; greater: only what is behind something. */
  depthTest: 'less' | 'greater' | 'off';
  depthWrite: boolean;
  cull: 'back' | 'front' | 'none';
  /** alpha: normal transparency; add: adds its light; veil: adds its light, and darkens the background where it's bright. */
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
  // Keeps the alpha of the whole picture correct, which the 2D layer needs for its filters.
  pass.blendSrcAlpha = states.blend === 'add' ? ZeroFactor : OneFactor;
  pass.blendDstAlpha = states.blend === 'add' ? OneFactor : OneMinusSrcAlphaFactor;
}
