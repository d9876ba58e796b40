import './engine/host/olderLanguage.ts';
import { loader } from './engine/assets/Loader.ts';
import { engine } from './engine/Engine.ts';
import { alertError } from './engine/host/alertError.ts';
import { keyboard } from './engine/host/keyboard.ts';
import { query, showConnectionTrouble } from './engine/host/page.ts';
import { claimTab } from './engine/host/tabs.ts';
import { startRenderer } from './engine/render2d/Renderer2D.ts';
import { sounds } from './engine/sound/sounds.ts';
import { offerPagePlatform } from './hosts/PagePlatform.ts';
import { Main } from './main.ts';
import { leaveTab } from './script/ElsewhereView.ts';
import { lookForServerAt } from './services/server/settings.ts';

async function start(): Promise<void> {
  alertError();
  loader.onConnectionTrouble = showConnectionTrouble;
  // Already loads this file while the graphics card is being prepared.
  void loader.load('version.json');
  offerPagePlatform();
  lookForServerAt(document.querySelector<HTMLMetaElement>('meta[name=game-server]')?.content ?? '');
  // Firefox before version 93 refuses these options, with which all pictures are decoded.
  await createImageBitmap(new ImageData(1, 1), { premultiplyAlpha: 'none' });
  const canvas = document.querySelector<HTMLCanvasElement>('#game')!;
  await startRenderer(canvas);
  sounds.attach(new AudioContext());
  keyboard.attach(window);
  const main = new Main();
  claimTab(() => void leaveTab());
  engine.run();
  await main.start();
  // Only on a developer's own machine. Places change the profile, and anybody could send players a link to one.
  const place = location.hostname === 'localhost' ? query('look') : null;
  if (place !== null) await import('./dev/look.ts').then(dev => dev.go(place));
}

start().catch((error: unknown) => {
  console.error(error);
  document.querySelector('#trouble')!.removeAttribute('hidden');
});
