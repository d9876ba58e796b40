import { clock } from '../../engine/time/clock.ts';
import { UmengData } from '../../services/UmengData.ts';
import { UmengPlatform } from '../../services/UmengPlatform.ts';
import { UserData } from '../../services/UserData.ts';

/** Reports each try at a crystal to the statistics, but not in the tutorial. */
export class QteTrack {
  private qtestart = false;
  private qtestartTime = 0;

  begin(skinId: number): void {
    this.qtestart = true;
    this.qtestartTime = clock.currTimer;
    UmengData.qte_character = String(skinId);
  }

  /** Reports an attempt, but only once. `full` is the success that fills the crystal. */
  end(result: 'success' | 'failure' | 'full'): void {
    if (!this.qtestart || UserData.instance.isnoviciate) return;
    this.qtestart = false;
    const isSuccess = result !== 'failure';
    UmengData.qte_time = (clock.currTimer - this.qtestartTime) / 1000;
    UmengData.qte_result = isSuccess ? 'success' : 'failure';
    // A failure ends a row of perfect strikes, and reports its length.
    UmengPlatform.trackEvent('qte', UmengData.getQteData(!isSuccess && UmengData.qte_round > 0 ? 2 : 1));
    UmengData.QteDataReset();
    UmengData.qte_round = result === 'success' ? Math.max(0, UmengData.qte_round) + 1 : 0;
  }
}
