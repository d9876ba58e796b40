import { hideSplash } from '../engine/host/page.ts';
import { places } from './places.ts';

/** What `npm run look` reads of the page. */
const { dataset } = document.documentElement;

/** Brings the game to a place that a developer wants to see. */
export async function go(name: string): Promise<void> {
  dataset['places'] = Object.keys(places).join(' ');
  const place = places[name];
  if (!place) return;
  try {
    await place();
    hideSplash();
    dataset['look'] = 'reached';
  } catch (error) {
    dataset['look'] = 'failed';
    console.error(error);
  }
}
