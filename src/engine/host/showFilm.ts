import { loader } from '../assets/Loader.ts';
import { report } from '../core/report.ts';
import { sounds } from '../sound/sounds.ts';
import { clock } from '../time/clock.ts';

// The last rule rotates the film when the stage is rotated: in tall windows, but not in square ones, which `portrait` would include.
const STYLE = `
  .film { position: absolute; inset: 0; overflow: hidden; background: #000; }
  .film div { position: absolute; left: 50%; top: 50%; width: 100vw; height: 100vh; transform: translate(-50%, -50%); }
  .film.still div::after { content: "▶"; position: absolute; inset: 0; display: grid; place-items: center; background: #0006; color: #f4e8c8; font-size: 72px; }
  .film video { width: 100%; height: 100%; object-fit: contain; }
  .film button { position: absolute; right: 24px; top: 20px; padding: 8px 18px; border: 1px solid #dcc49188; border-radius: 22px; background: #000a; color: #f4e8c8; font: 700 18px "Noto Serif SC", serif; cursor: pointer; }
  @media (max-aspect-ratio: 9999/10000) { .film div { width: 100vh; height: 100vw; transform: translate(-50%, -50%) rotate(90deg); } }`;

const WAITS_FOR_TAP = new Set(['NotAllowedError', 'AbortError']);

export type FilmEnd = 'watched' | 'left' | 'failed';

/** Shows a video on top of the page while the game is paused. */
export async function showFilm(url: string): Promise<FilmEnd> {
  // Only one retry: input is locked, so the player shouldn't wait long.
  const bytes = await loader.fetchBytes(url, 1).catch((error: unknown) => report(error, 'The film did not load'));
  if (!bytes) return 'failed';
  const address = URL.createObjectURL(new Blob([bytes], { type: 'video/mp4' }));
  const { page, frame, video, close } = build(address);
  clock.pause(url);
  sounds.rest(url, true);
  try {
    return await new Promise<FilmEnd>(end => {
      video.ontimeupdate = () => (close.textContent = `${Math.ceil(video.duration - video.currentTime)} 秒 ×`);
      video.onended = () => end('watched');
      video.onerror = () => end('failed');
      close.onclick = () => end('left');
      const stand = () => page.classList.toggle('still', video.paused && !video.ended);
      video.onpause = video.onplay = stand;
      const play = () =>
        video.play().catch((error: unknown) => {
          // The browser doesn't allow the video to start by itself, or a phone call has stopped it. It starts with a tap.
          if (WAITS_FOR_TAP.has((error as Error).name)) return stand();
          report(error, 'The film did not start');
          end('failed');
        });
      frame.onclick = () => void play();
      void play();
    });
  } finally {
    page.remove();
    URL.revokeObjectURL(address);
    sounds.rest(url, false);
    clock.resume(url);
  }
}

function build(address: string): { page: HTMLElement; frame: HTMLElement; video: HTMLVideoElement; close: HTMLButtonElement } {
  const page = document.createElement('div');
  page.className = 'film';
  const style = document.createElement('style');
  style.textContent = STYLE;
  const frame = document.createElement('div');
  const video = document.createElement('video');
  video.src = address;
  video.playsInline = true;
  const close = document.createElement('button');
  close.textContent = '×';
  frame.append(video, close);
  page.append(style, frame);
  (document.querySelector('#page') ?? document.body).append(page);
  return { page, frame, video, close };
}
