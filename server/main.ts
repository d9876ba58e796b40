import { Pages } from './Pages.ts';
import { here, serveGame } from './serveGame.ts';

await serveGame(new Pages(here('../dist')));
