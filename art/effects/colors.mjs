/** Each from its brightest to its last. Only these may shine in the game's night; every one stands for something. */
export const AMBER = ['#ffd27a', '#ff8a2a', '#b8321a'];
export const TEAL = ['#b8fff0', '#43d8bc', '#0e6a62'];
export const CRIMSON = ['#ff9a7a', '#ff2436', '#6a0818'];
export const MOON = ['#eaf2ff', '#8fb4ff', '#3c4fb0'];
/** Shadow is a colour, too. */
export const NIGHT = ['#3a2f6a', '#241c4a', '#150f2c'];
export const DUST = ['#9d92d0', '#6e64a8', '#443c78'];
