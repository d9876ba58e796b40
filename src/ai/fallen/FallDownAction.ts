import { AndroidMgr } from '../../services/AndroidMgr.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { BaseMachineEntity } from '../../world/objects/BaseMachineEntity.ts';
import { PatternType } from '../../world/state/PatternType.ts';
import { NavMeshMgr } from '../../world/nav/NavMeshMgr.ts';
import type { PathMsg } from '../../world/nav/PathMsg.ts';
import { pullToward, stepOnFloor } from '../../world/nav/steering.ts';
import { BTDataName } from '../../world/tree/BTDataName.ts';
import { BTStatus } from '../../world/tree/BTStatus.ts';
import { distanceBetween } from '../common/figures.ts';
import { wayOut } from '../../world/nav/wayOut.ts';
import { CrawlAction } from './CrawlAction.ts';
import { crawlSpeed, pullerOf } from './crawling.ts';

const AT_DOOR = 1;
/** Closer than this to the boss that tows it, a hider stops crawling. In metres. */
const CAUGHT = 1;
/** Closer than this to its crystal, a hider stops crawling. In metres. */
const AT_CRYSTAL = 1.5;

/** Makes a fallen AI hider crawl to the open gate, to somebody who could help it, or to a crystal. */
export class FallDownAction extends CrawlAction {
  private readonly isOut = this.slot(BTDataName.ArriveAtTrueDoor);
  /** The crystal that it crawls to, if it has no other goal. */
  private crystal: BaseMachineEntity | undefined;

  override enter(): void {
    super.enter();
    if (this.match.bossMonsterEntities[0]?.isMainRole) AndroidMgr.showInsertAd('zbzcp', '成功击倒', '成功击倒', 'game_zbz', 2006);
  }

  override execute(): BTStatus {
    const { entity, legs } = this;
    const { position } = entity.sp.transform;
    const puller = pullerOf(entity);
    const isCaught = puller && distanceBetween(entity, puller) < CAUGHT;
    if (this.crystal?.sp && position.distanceTo(this.crystal.sp.transform.position) < AT_CRYSTAL) legs.stop();
    if (entity.stateSystem.isBeTreat || entity.stateSystem.iscalm) this.lie();
    else if (isCaught || !legs.hasWay) this.lieTowed();
    else if (this.match.night.gate === 'open' && position.distanceTo(this.door) < AT_DOOR) this.isOut.value = true;
    else this.crawl(crawlSpeed(entity));
    return BTStatus.Running;
  }

  override exit(): void {
    super.exit();
    this.entity.stateSystem.skillFall = false;
  }

  protected chooseWay(): Promise<PathMsg> | null | undefined {
    const { entity, crystal } = this;
    const ways = NavMeshMgr.instance;
    this.crystal = undefined;
    if (this.match.night.gate === 'open') return ways.findDynamicStartPathASync(entity.sp, this.door);
    const help = this.nearestHelp();
    if (this.liesStill) return null;
    if (help) return ways.findDynamicPathASync(entity.sp, help.sp);
    // A new crystal is chosen only when the path to the last one has ended.
    this.crystal = (this.legs.hasWay && crystal) || entity.memorySystem!.getMachinePoint();
    const sp = this.crystal?.sp;
    return sp && ways.findDynamicStartPathASync(entity.sp, sp.transform.position);
  }

  /**
   * Whether the hider waits for help instead of crawling, because a friend is near or on the way. Hunters guard hiders
   * that crawl out of the circle, and ignore those that lie still. If the player is the hunter, hiders always crawl.
   */
  private get liesStill(): boolean {
    if (!this.entity.stateSystem.isAbsorb) return this.hasHelp;
    if (this.match.isPattern(PatternType.CatcherIII)) return false;
    return this.hasHelp || this.match.hiderEntities.some(hider => this.isComing(hider));
  }

  /** Whether a hider is on its way to help, and hasn't given up or fallen itself. */
  private isComing({ stateSystem, bttree }: BaseRoleEntity): boolean {
    return stateSystem.isUp && bttree.database.getDataByName(BTDataName.TreatTarget) === this.entity;
  }

  private get door() {
    return wayOut(this.match.mapId);
  }

  private lieTowed(): void {
    this.lie();
    const puller = pullerOf(this.entity);
    if (puller) stepOnFloor(this.entity.sp.transform, pullToward(this.entity, puller));
  }
}
