import { stage } from '../../engine/stage/stage.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { DeveloperTools, Key, LINE, type DeveloperKey } from './DeveloperTools.ts';

const STEP = 0.2;
const ABOVE = 50;

/** Developers' keys and cheats for matches in which the player hunts. */
export class HunterTools extends DeveloperTools {
  protected readonly keys: readonly DeveloperKey[] = [
    { key: 'J', act: () => this.match.onGameEnd(false) },
    { key: Key.Up, act: () => this.move(0, 0, STEP) },
    { key: Key.Down, act: () => this.move(0, 0, -STEP) },
    { key: Key.Left, act: () => this.move(STEP, 0, 0) },
    { key: Key.Right, act: () => this.move(-STEP, 0, 0) },
    { key: 'G', act: () => this.move(0, STEP, 0) },
    { key: Key.Shift, act: () => this.move(0, -STEP, 0) },
    { key: 'L', goesOn: true, act: () => this.hurt() },
    { key: 'K', isThrottled: true, act: () => this.leaveOneAwake() },
    { key: 'B', act: () => this.onSuperSpeed() },
    { key: 'X', isThrottled: true, act: () => void this.pattern.showGrail() },
    { key: Key.Control, isThrottled: true, act: () => this.startDrawLine() },
    { key: 'R', act: () => this.changeCam() },
    ...[0, 1, 2, 3].map(hider => ({ key: String(hider), isThrottled: true, goesOn: true, act: () => this.entityPause(hider) }) as const),
    ...[0, 1, 2, 3].map(hider => ({ key: Key.Numpad1 + hider, isThrottled: true, goesOn: true, act: () => this.pull(hider) }) as const),
    { key: 'E', act: () => this.pullAll() },
    { key: 'M', isThrottled: true, act: () => void (GameConst.falldown = !GameConst.falldown) },
  ];

  override setToolCall(): void {
    super.setToolCall();
    this.match.gameViewMgr.setgetAllAIClick(() => this.pullAll());
  }

  protected cast(): (BaseRoleEntity | undefined)[] {
    return [...this.match.roleAIEntities, this.player];
  }

  private pull(hider: number): void {
    const figure = this.match.roleAIEntities[hider];
    if (figure) figure.sp.transform.position = this.player.sp.transform.position;
  }

  private pullAll(): void {
    for (const i of this.match.roleAIEntities.keys()) this.pull(i);
  }

  private hurt(): void {
    const hider = this.match.allEntities[3];
    if (!hider) return;
    hider.attrSystem.countHp(-100);
    EventMgr.instance.event(EventName.UpdateHeadIcon, hider);
    console.log(this.match.allEntities[0]!.attrSystem.healthPoint);
  }

  private leaveOneAwake(): void {
    const [, first, ...others] = this.match.allEntities;
    for (const figure of others.slice(0, 3)) figure.isPause = false;
    if (first) first.isPause = !first.isPause;
  }

  protected drawLines(): void {
    const { gameViewMgr: hud, roleAIEntities } = this.match;
    for (const [i, hider] of roleAIEntities.entries()) {
      const to = hider.attrSystem.healthPoint > 0 ? this.onStage(hider) : null;
      hud.showLine2(to !== null, i + 1);
      if (to) hud.drawLine2(stage.width / 2, -ABOVE, to.x, to.y - ABOVE, LINE.colour, LINE.width, i + 1);
    }
  }
}
