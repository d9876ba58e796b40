import { clock } from '../../engine/time/clock.ts';
import { UmengData } from '../../services/UmengData.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { UserData } from '../../services/UserData.ts';

/** Tells the statistics how each try at a crystal went. Novices have none. */
export class QteTrack {
  private qtestart = false;
  private qtestartTime = 0;

  begin(skinId: number): void {
    this.qtestart = true;
    this.qtestartTime = clock.currTimer;
    UmengData.qte_character = String(skinId);
  }

  /** Once a try. `isFinal`: the crystal is full, or has been left. */
  end(isSuccess: boolean, isFinal: boolean): void {
    if (!this.qtestart || UserData.instance.isnoviciate) return;
    this.qtestart = false;
    UmengData.qte_time = (clock.currTimer - this.qtestartTime) / 1000;
    UmengData.qte_result = isSuccess ? 'success' : 'failure';
    // A failure ends a row of perfect blows, and tells how long it was.
    UmengPlatform.trackEvent('qte', UmengData.getQteData(!isSuccess && UmengData.qte_round > 0 ? 2 : 1));
    UmengData.QteDataReset();
    UmengData.qte_round = isSuccess && !isFinal ? Math.max(0, UmengData.qte_round) + 1 : 0;
  }
}
