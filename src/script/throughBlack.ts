import type { Fade } from '../shell/pages/pageMask.ts';
import { UIMgr } from '../shell/UIMgr.ts';

/** Changes screens while a black page covers everything. Input is locked meanwhile. */
export async function throughBlack(change: () => void, { fadeIn, fadeOut }: { fadeIn?: Fade; fadeOut?: Fade } = {}): Promise<void> {
  await UIMgr.playDarkPageAni(true, fadeIn);
  try {
    change();
  } finally {
    // Even if the change fails, the black page must disappear.
    await UIMgr.playDarkPageAni(false, fadeOut);
  }
}
