/** The shapes in which particles appear, in metres from the centre. */
export const POINT = { kind: 'point', size: [0, 0, 0] };
/** Flat on the ground: `disc` fills the whole circle, `rim` only its border. */
export const disc = radius => ({ kind: 'disc', size: [radius, 0, radius] });
export const rim = radius => ({ kind: 'ring', size: [radius, 0, radius] });
export const ball = radius => ({ kind: 'sphere', size: [radius, radius, radius] });
export const box = (...size) => ({ kind: 'box', size });
