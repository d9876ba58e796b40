/** Where particles are born, in metres from the middle. */
export const POINT = { kind: 'point', size: [0, 0, 0] };
/** Flat on the ground: all over it, or round its rim. */
export const disc = radius => ({ kind: 'disc', size: [radius, 0, radius] });
export const rim = radius => ({ kind: 'ring', size: [radius, 0, radius] });
export const ball = radius => ({ kind: 'sphere', size: [radius, radius, radius] });
export const box = (...size) => ({ kind: 'box', size });
