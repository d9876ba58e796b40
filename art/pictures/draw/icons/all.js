// Every icon by its name.
import { desk } from './desk.js';
import { figures } from './figures.js';
import { place } from './parts.js';
import { powers } from './powers.js';
import { props } from './props.js';
import { signs } from './signs.js';

const ICONS = { ...desk, ...figures, ...powers, ...props, ...signs };

/** An icon's layers, with its middle at x, y; kind chooses among its varieties. */
export const drawIcon = (name, x, y, size, kind) => place(ICONS[name](kind), x, y, size);
