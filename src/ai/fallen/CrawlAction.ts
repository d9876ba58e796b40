import { Vector3 } from '../../engine/math/Vector3.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { Utils3D } from '../../shell/three/Utils3D.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { RoleAni } from '../../world/entity/clips.ts';
import { Legs } from '../../world/nav/Legs.ts';
import type { PathMsg } from '../../world/nav/PathMsg.ts';
import { WalkAction } from '../common/WalkAction.ts';
import { playCrawl } from './crawling.ts';
import { CrawlWalker } from './CrawlWalker.ts';

const PLAN_MS = 1000;
/** A helper is near if the square of its distance is less than this. */
const NEAR = 9;
/** A hider that is farther than this from where it last crawled was taken elsewhere by a skill. In metres. */
const JUMP = 1;

/** Base class for fallen hiders that crawl. Once a second it chooses a new path. */
export abstract class CrawlAction extends WalkAction {
  protected override readonly legs = new Legs(this, CrawlWalker);
  /** Whether a possible helper is near. */
  protected hasHelp = false;
  /** Where the hider was when it last crawled. */
  private readonly last = new Vector3();

  /** Returns the path to the place where the hider wants to crawl now. */
  protected abstract chooseWay(): Promise<PathMsg> | null | undefined;

  override enter(): void {
    const { entity } = this;
    entity.stateSystem.isFall = true;
    EventMgr.instance.event(EventName.CHECK_PLAYER_CAMP_STATE);
    entity.attrSystem.removeBuffCollapse();
    entity.playAni(RoleAni.fall, { restart: true });
    EventMgr.instance.event(EventName.RoleFallDown, [entity]);
    this.last.copy(entity.sp.transform.position);
    this.legs.setOut(() => this.chooseWay());
    this.every(PLAN_MS, () => {
      if (!entity.stateSystem.isBeTreat) this.legs.plan();
    });
  }

  override exit(): void {
    this.entity.stateSystem.isFall = false;
  }

  /** The nearest hider that could help. Undefined if it's already near. Hiders in hide points can't help. */
  protected nearestHelp(): BaseRoleEntity | undefined {
    const here = this.entity.sp.transform.position;
    let nearest: BaseRoleEntity | undefined;
    let least = Infinity;
    for (const hider of this.match.playerCampEntities) {
      const { isUp, isAbsorb, isHide } = hider.stateSystem;
      if (!isUp || isAbsorb || isHide) continue;
      const distance = Utils3D.distancePointXZ(here, hider.sp.transform.position);
      if (distance >= least) continue;
      least = distance;
      nearest = hider;
    }
    this.hasHelp = least <= NEAR;
    return this.hasHelp ? undefined : nearest;
  }

  protected lie(): void {
    this.stand(RoleAni.fall);
  }

  protected crawl(speed: number): void {
    playCrawl(this.entity, speed);
    const { position } = this.entity.sp.transform;
    // A skill has moved the hider, so there may be walls between it and the old path.
    if (position.distanceTo(this.last) > JUMP) this.legs.setOut(() => this.chooseWay());
    this.last.copy(position);
    this.legs.walk(speed);
  }
}
