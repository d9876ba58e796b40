import { stage } from '../../engine/stage/stage.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import type { GrailShot } from '../shared/grail.ts';
import { DeveloperTools, Key, LINE, Throttle, type DeveloperKey } from './DeveloperTools.ts';

const STEP = 0.2;
const GRAIL_TEST: GrailShot = { sound: 'portalOpen', tip: '圣杯已经满了，触摸圣杯开启大门！', tipMs: 1000, loop: 'portalKeep', replacesMusic: true };

/** Developers' keys and cheats for matches in which the player hides. */
export class HiderTools extends DeveloperTools {
  private debug_Machineindex = 0;
  private readonly changeGod = new Throttle();
  private readonly changePause = new Throttle();

  protected readonly keys: readonly DeveloperKey[] = [
    { key: 'V', act: () => this.goTo(this.match.portalMStates.at(-1)?.entity) },
    { key: Key.Down, act: () => this.move(0, 0, -STEP) },
    { key: Key.Left, act: () => this.move(STEP, 0, 0) },
    { key: Key.Right, act: () => this.move(-STEP, 0, 0) },
    { key: 'G', act: () => this.move(0, STEP, 0) },
    { key: Key.Shift, act: () => this.move(0, -0.5, 0) },
    { key: 'E', act: () => this.changeCam() },
    { key: 'J', act: () => this.match.onGameEnd(true) },
    { key: 'R', act: () => this.follow(this.player) },
    { key: 'H', act: () => this.follow(this.boss) },
    { key: 'B', act: () => this.onSuperSpeed() },
    { key: 'F', isThrottled: true, act: () => this.changeMachinePos() },
    { key: 'X', isThrottled: true, act: () => void this.pattern.showGrail(GRAIL_TEST) },
    { key: Key.Control, isThrottled: true, act: () => this.startDrawLine() },
    { key: 'C', act: () => this.reviveHp() },
    { key: 'M', isThrottled: true, act: () => void (GameConst.falldown = !GameConst.falldown) },
    { key: 'O', isThrottled: true, act: () => void (this.boss && (this.boss.sp.transform.position = this.player.sp.transform.position)) },
    { key: 'L', goesOn: true, act: () => this.beatttt() },
    { key: 'I', act: () => this.holdBoss() },
    { key: 'P', isThrottled: true, act: () => this.match.mapMgr.curMap.water?.play('grail_waterfx_ani', 1) },
    { key: 'K', isThrottled: true, act: () => this.reduleHp() },
    { key: '0', goesOn: true, act: () => this.changeGod.pass(() => void (GameConst.debug_god = !GameConst.debug_god)) },
    { key: '5', goesOn: true, act: () => this.entityBossPause() },
    ...[1, 2, 3].map(hider => ({ key: String(hider), isThrottled: true, goesOn: true, act: () => this.entityPause(hider) }) as const),
  ];

  override setToolCall(): void {
    super.setToolCall();
    const { gameViewMgr: hud } = this.match;
    hud.setBossaiPauseClick(() => this.entityBossPause());
    hud.setreviveHpClick(() => this.reviveHp());
  }

  private get boss(): BaseRoleEntity | undefined {
    return this.match.bossMonsterEntities[0];
  }

  protected cast(): (BaseRoleEntity | undefined)[] {
    return [...this.match.roleAIEntities, this.match.monsterCampEntities[0], this.player];
  }

  private follow(figure: BaseRoleEntity | undefined): void {
    if (figure) this.match.mapMgr.cameraScript.setTarget(figure.sp);
  }

  private goTo(thing: { checkPos: BaseRoleEntity['sp']['transform']['position'] | null } | undefined): void {
    if (thing?.checkPos) this.player.sp.transform.position = thing.checkPos;
  }

  /** Takes the player to the next crystal, and after the last one to the grail. */
  changeMachinePos(): void {
    const stops = [...this.match.machines.slice(0, 4), this.match.portalMStates[0]?.entity];
    this.goTo(stops[this.debug_Machineindex]);
    this.debug_Machineindex = (this.debug_Machineindex + 1) % stops.length;
  }

  entityBossPause(): void {
    const { boss } = this;
    if (!boss) return;
    this.changePause.pass(() => {
      boss.isPause = !boss.isPause;
      boss.sp.active = true;
    });
  }

  /** Pauses the boss while the key is held. After a short press the boss goes on at once. */
  private holdBoss(): void {
    const { boss } = this;
    console.log(this.player.attrSystem.healthPoint);
    if (!boss) return;
    boss.isPause = true;
    this.delayDo.pass(() => void (boss.isPause = false));
  }

  reviveHp(): void {
    const { attrSystem, stateSystem, roleData } = this.player;
    if (stateSystem.skillFallHp !== -1) attrSystem.addHp(stateSystem.skillFallHp);
    else if ('shakeOffReplyHPPercentage' in roleData.skinCfg) attrSystem.reviveHp(roleData.skinCfg.shakeOffReplyHPPercentage);
    stateSystem.skillFallHp = -1;
    EventMgr.instance.event(EventName.UpdateHeadIcon, this.player);
    EventMgr.instance.event(EventName.RoleTreat, this.player);
  }

  reduleHp(): void {
    this.player.attrSystem.setHp(0);
    EventMgr.instance.event(EventName.UpdateHeadIcon, this.player);
  }

  beatttt(): void {
    this.match.hiderEntities[2]?.attrSystem.countHp(-100);
    EventMgr.instance.event(EventName.UpdateHeadIcon, this.player);
    console.log(this.match.allEntities[0]!.attrSystem.healthPoint);
  }

  protected drawLines(): void {
    const { gameViewMgr: hud } = this.match;
    const to = this.boss && this.onStage(this.boss);
    hud.showLine3(Boolean(to));
    if (to) hud.drawLine3(stage.width / 2, 0, to.x, to.y, LINE.colour, LINE.width);
  }
}
