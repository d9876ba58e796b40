import { Vector3 } from '../engine/math/Vector3.ts';
import { Node3D } from '../engine/scene/Node3D.ts';
import { timer } from '../engine/time/timer.ts';
import { GameManager } from '../match/GameManager.ts';
import { addMinion, fillBoss } from '../match/normal/roster.ts';
import { ConfigMgr } from '../services/config/ConfigMgr.ts';
import { ConfigTables } from '../services/config/ConfigTables.ts';
import type { SkinMonsterRow } from '../services/config/rows/characters.ts';
import { UserData } from '../services/UserData.ts';
import { SelMonsterViewUI } from '../ui/view/SelMonsterViewUI.ts';
import { FIRST_MINION } from '../world/entity/StateSystem.ts';
import { CharacterChoice, fillHead, type ChoiceScreen } from './choice/CharacterChoice.ts';
import type { Actor } from './choice/FigurePreview.ts';
import { FigureSlot } from './choice/FigureSlot.ts';
import { FigureStage, standBack } from './choice/FigureStage.ts';
import { MonsterHeadIconItem } from './item/headIconItems.ts';

const MINION_FADE_MS = 800;
const MINION_PLACE = new Vector3(1.5, 0, -0.5);

/** The choice of a hunter before a match. */
export class SelMonsterView extends SelMonsterViewUI implements ChoiceScreen<SkinMonsterRow> {
  declare dataSource: { checkSkinId?: number } | undefined;
  readonly firstVisit = 'isBossModeFirst';
  readonly refusal = '当前皮肤未解锁';
  readonly snapRange = 190;
  private readonly choice = new CharacterChoice<SkinMonsterRow>(this);

  override onAwake(): void {
    UserData.instance.curTryMonsterSkin = -1;
    timer.frameOnce(1, this, this.initView);
  }

  override onClosed(): void {
    this.choice.end();
  }

  /** Adds the hunter's own minion to the match. */
  onStart(): void {
    const match = GameManager.instance;
    const { roleData, monsterDatas } = match;
    fillBoss(roleData, this.choice.skin);
    const { healthPoint } = roleData.cfg;
    Object.assign(roleData, { isMe: true, HP: healthPoint, MaxHP: healthPoint });
    for (const minion of monsterDatas.splice(0)) minion.recover();
    addMinion(match, this.choice.skin);
    this.choice.toMatch();
  }

  private initView(): void {
    // The camera doesn't rise on narrow displays: the minion's feet must stay above the buttons.
    const stage3d = new FigureStage([0, 1.85, 4], [-5, -5, 0], place => standBack(place, 0));
    this.contentRoot.addChildAt(stage3d, 3);
    stage3d.layShadow(this.shadow, 1.2);
    stage3d.layShadow(this.summonShadow, 0.8, MINION_PLACE);
    const hunters = ConfigMgr.instance.list(ConfigTables.monster).filter(({ id }) => id < FIRST_MINION);
    const heads = hunters.map(cfg => fillHead(new MonsterHeadIconItem(), cfg, cfg.propertyText_title));
    this.choice.open(stage3d, this.castActors(stage3d), heads, this.dataSource?.checkSkinId ?? UserData.instance.curMonsterSkin);
  }

  private castActors(stage3d: FigureStage): Actor<SkinMonsterRow>[] {
    const summonRoot = stage3d.addChild3D(new Node3D('summonRoot'));
    summonRoot.transform.position = MINION_PLACE;
    const config = ConfigMgr.instance;
    const { mapMgr } = GameManager.instance;
    return [
      { slot: new FigureSlot(stage3d.spRoot), urlOf: ({ id }) => config.getSkinMonsterModelUrl(id), make: ({ id }) => mapMgr.createRoleBySkinId(id) },
      {
        slot: new FigureSlot(summonRoot, { fadeInMs: MINION_FADE_MS }),
        urlOf: ({ monsterSummon }) => config.getMonsterSummonModelUrl(monsterSummon),
        make: ({ monsterSummon }) => mapMgr.createRoleBySummonId(monsterSummon),
      },
    ];
  }
}
