/** The colours of all glowing effects, each as a ramp from its brightest tone to its darkest. Each colour has a meaning, see the README. */
export const AMBER = ['#ffd27a', '#ff8a2a', '#b8321a'];
export const TEAL = ['#b8fff0', '#43d8bc', '#0e6a62'];
export const CRIMSON = ['#ff9a7a', '#ff2436', '#6a0818'];
export const MOON = ['#eaf2ff', '#8fb4ff', '#3c4fb0'];
/** For dark effects, such as shadows on the ground. */
export const NIGHT = ['#3a2f6a', '#241c4a', '#150f2c'];
export const DUST = ['#9d92d0', '#6e64a8', '#443c78'];
