// All icons by name.
import { desk } from './desk.js';
import { figures } from './figures.js';
import { place } from './parts.js';
import { powers } from './powers.js';
import { props } from './props.js';
import { signs } from './signs.js';

const ICONS = { ...desk, ...figures, ...powers, ...props, ...signs };

/** Returns an icon's layers, centred at x, y. `kind` chooses one of its variants. */
export const drawIcon = (name, x, y, size, kind) => place(ICONS[name](kind), x, y, size);
