// All functions that draw a picture. The lists name them in `use`.
export * from './cards.js';

export * from './controls.js';

export * from './flat.js';

export * from './glows.js';

export * from './heads.js';

export * from './lobby.js';

export * from './marks.js';

export * from './match.js';

export * from './plates.js';

export * from './popups.js';

export * from './screens.js';

export * from './title.js';
