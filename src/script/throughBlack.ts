import { UIMgr } from '../shell/UIMgr.ts';

type Fade = readonly [ms: number, delayMs: number];

/** Changes screens behind the black page. While it's there nothing can be pressed. */
export async function throughBlack(change: () => void, fadeIn: Fade = [300, 100], fadeOut: Fade = [300, 100]): Promise<void> {
  await UIMgr.playDarkPageAni(true, ...fadeIn);
  try {
    change();
  } finally {
    // Whatever went wrong, nobody is left in the dark.
    await UIMgr.playDarkPageAni(false, ...fadeOut);
  }
}
