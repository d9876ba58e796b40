import type { RoleRow } from '../../services/config/rows/characters.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import type { PathMsg } from '../../world/nav/PathMsg.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { CrawlAction } from './CrawlAction.ts';

const FRAMES_A_SECOND = 60;

/**
 * Lets a hider that is being converted lie there without health. While the hunter has let go of it, the hider crawls
 * towards others.
 */
export class BeAbsorbedAction extends CrawlAction {
  private currentHp: number | null = null;

  override enter(): void {
    const { roleData } = this.entity;
    this.currentHp = roleData.HP;
    roleData.HP = 0;
    super.enter();
  }

  override execute(): BTStatus {
    const { stateSystem, roleData } = this.entity;
    if (stateSystem.isAbsorb) return BTStatus.Running;
    if (stateSystem.isBeTreat || !this.legs.hasWay) this.lie();
    else this.crawl(-(roleData.cfg as RoleRow).crawlSpeed / FRAMES_A_SECOND);
    return BTStatus.Running;
  }

  override exit(): void {
    super.exit();
    const { roleData, stateSystem } = this.entity;
    if (this.currentHp !== null && !stateSystem.isDead) roleData.HP = this.currentHp;
    this.currentHp = null;
  }

  protected chooseWay(): Promise<PathMsg> | null | undefined {
    const help = this.entity.stateSystem.isAbsorb ? undefined : this.nearestHelp();
    return help && NavMeshMgr.instance.findDynamicPathASync(this.entity.sp, help.sp);
  }
}
