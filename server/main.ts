import { Pages } from './Pages.ts';
import { here, serveGame } from './serveGame.ts';

// All files are read into memory first, so that the next version can be built in the same folder while people are
// playing.
const pages = new Pages(here('../dist'));
await pages.readAll();
await serveGame(pages);
