import { Pages } from './Pages.ts';
import { here, serveGame } from './serveGame.ts';

// While people play, the next version may be built in the same folder.
const pages = new Pages(here('../dist'));
await pages.hold();
await serveGame(pages);
