import { UIMgr } from '../shell/UIMgr.ts';

type Fade = readonly [ms: number, delayMs: number];

/** Changes screens while a black page covers everything. Input is locked meanwhile. */
export async function throughBlack(change: () => void, fadeIn: Fade = [300, 100], fadeOut: Fade = [300, 100]): Promise<void> {
  await UIMgr.playDarkPageAni(true, ...fadeIn);
  try {
    change();
  } finally {
    // Even if the change fails, the black page must disappear.
    await UIMgr.playDarkPageAni(false, ...fadeOut);
  }
}
