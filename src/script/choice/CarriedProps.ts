import { clock } from '../../engine/time/clock.ts';
import { timer } from '../../engine/time/timer.ts';
import type { Box } from '../../engine/ui/Box.ts';
import type { Image } from '../../engine/ui/Image.ts';
import type { Label } from '../../engine/ui/Label.ts';
import type { List } from '../../engine/ui/List.ts';
import { ORB } from '../../match/deeds/UseProp.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { NOT_CARRIABLE } from '../../services/config/knownGoods.ts';
import { ServerApi } from '../../services/server/ServerApi.ts';
import { UserData } from '../../services/UserData.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { GameUtils } from '../../shell/GameUtils.ts';
import { fitText } from '../../shell/layouts/fitText.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import type { UIBaseView } from '../../shell/UIBaseView.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import { Clamp01 } from '../../shell/numbers/values.ts';
import { watchVideo } from './SkinTrial.ts';

/** A prop for which the reminder isn't shown, although the question before the match is. */
const NOT_REMINDED = 30304;
const BLINK_MS = 20;
const BLINK_STEP = 0.01;
const SHORT_TEXT = 16;
const COUNT_POINTS = 17;

/** A line of the list: a prop for a rewarded video, or one that the player has. */
interface PropLine {
  propId: number;
  total: number;
  isTry: boolean;
}

interface PropCell extends Box {
  icon: Image;
  useIcon: Image;
  propName: Label;
  desc_txt: Label;
  numbg: Image;
  num: Label;
  videoIcon: Image;
}

type Slots<Name extends string, Part> = { readonly [N in 1 | 2 | 3 as `${Name}${N}`]: Part };

type PropParts = UIBaseView & { propBox: Box; propList: List<PropCell>; propTip: Label } & Slots<'propBox', Image> & Slots<'propIcon', Image> & Slots<'plus_img', Box> & Slots<'close_btn', Box>;

const SLOTS = [1, 2, 3] as const;

/** The key of a slot's prop: its id and how many the player had. The list uses it to count how many are carried. */
const keyOf = ({ propId, total }: PropLine): string => `${propId}_${total}`;
const propOf = (key: string | number): number => Number(String(key).split('_')[0]);

/** The three slots for props to take along, and the list to choose them from. */
export class CarriedProps {
  private blinkStep = -BLINK_STEP;

  constructor(
    private readonly view: PropParts,
    /** Called after each rewarded video, because that also extends running trials. */
    private readonly onVideo: () => void,
  ) {
    for (const n of SLOTS) {
      view.regClick(view[`propBox${n}`], () => this.ShowPropBox());
      view.regClick(view[`close_btn${n}`], () => this.onRemoveProp(n - 1));
    }
  }

  /** Empties the slots. Props are chosen anew for each match. */
  empty(): void {
    if (UserData.instance.alreadySuitProp()) UserData.instance.resetSuitProps();
  }

  initPropList(): void {
    this.updatePropList();
  }

  updatePropList(): void {
    const user = UserData.instance;
    const lines = carriable().flatMap(propId => {
      const line = { propId, total: user.getPropNum(propId) };
      return [{ ...line, isTry: true }, ...(line.total > 0 ? [{ ...line, isTry: false }] : [])];
    });
    this.view.propList.show(lines, (cell, line) => this.onPropListRender(cell, line));
  }

  updateSuitPropIcon(): void {
    const { view } = this;
    for (const n of SLOTS) {
      const key = UserData.instance.suiProps[n - 1] ?? '';
      const isFilled = key !== '';
      const icon = view[`propIcon${n}`];
      icon.visible = view[`close_btn${n}`].visible = isFilled;
      view[`plus_img${n}`].visible = !isFilled;
      if (isFilled) icon.skin = ConfigMgr.instance.getGoodsPeripheryIconUrlById(propOf(key));
    }
  }

  /** Shows the reminder if the player has props to take along. On the first visit the guide does that. */
  checkPropTip(): void {
    const { propTip } = this.view;
    timer.clear(this.view, this.showPropTip);
    const isNeeded = !UserData.instance.isHideModeFirst && carriable().some(id => id !== NOT_REMINDED && UserData.instance.hasProp(id));
    propTip.visible = isNeeded;
    if (isNeeded) timer.loop(BLINK_MS, this.view, this.showPropTip);
  }

  /** Whether the player has props but carries none. */
  checkNeedTakeProp(): boolean {
    return !UserData.instance.alreadySuitProp() && carriable().some(id => UserData.instance.hasProp(id));
  }

  ShowPropBox(): void {
    this.view.propBox.visible = true;
    this.tellGuide();
  }

  HidePropBox(): void {
    this.view.propBox.visible = false;
  }

  onSuitProp(line: PropLine): void {
    this.HidePropBox();
    const slot = UserData.instance.getEmptySuitPropIndex();
    if (slot === -1) {
      UIMgr.showTips('装备栏已满，请先卸下其他道具');
      return;
    }
    UserData.instance.replaceSuitProps(keyOf(line), slot);
    this.refresh();
    SoundMgr.instance.playSoundByName('rewardProp');
    this.tellGuide();
  }

  onRemoveProp(slot: number): void {
    UserData.instance.replaceSuitProps('', slot);
    this.refresh();
  }

  /** Gives a prop for a rewarded video: one of each kind per day. */
  onVideoGetProp({ propId }: PropLine): void {
    const user = UserData.instance;
    if (!GameConst.noPropLimit && user.todayGetProp.includes(propId)) {
      UIMgr.showTips('今日取道具获取到达上限');
      return;
    }
    watchVideo(this, isWatched => {
      if (!isWatched) return;
      ServerApi.setAdTime();
      user.addProp(propId, 1);
      user.AddtodayGetProp(propId);
      user.suiProps.forEach((key, slot) => {
        if (key !== '' && propOf(key) === propId) user.replaceSuitProps(keyOf({ propId, total: user.getPropNum(propId), isTry: false }), slot);
      });
      UIMgr.showTips('恭喜获得奖励，已加入到道具列表');
      if (this.view.destroyed) return;
      this.onVideo();
      this.checkPropTip();
      this.updatePropList();
      this.updateSuitPropIcon();
    });
  }

  private refresh(): void {
    this.updateSuitPropIcon();
    this.view.propList.refresh();
  }

  private onPropListRender(cell: PropCell, line: PropLine): void {
    const { propId, total, isTry } = line;
    const { goodsName = '', goodsDescription = '' } = ConfigMgr.instance.getGoodsCfgById(propId) ?? {};
    const description = `   ${goodsDescription}`;
    const carried = isTry ? 0 : UserData.instance.hasSuitProp(keyOf(line));
    cell.propName.text = goodsName;
    cell.desc_txt.text = description;
    cell.desc_txt.fontSize = description.length < SHORT_TEXT ? 18 : 13;
    cell.icon.skin = ConfigMgr.instance.getGoodsPeripheryIconUrlById(propId);
    cell.videoIcon.visible = isTry;
    cell.numbg.visible = !isTry;
    fitText(cell.num, String(total), COUNT_POINTS);
    cell.useIcon.visible = carried > 0;
    cell.offAll();
    if (isTry) GameUtils.addClick2(cell, () => this.onVideoGetProp(line), this.view);
    else if (carried < total) GameUtils.addClick2(cell, () => this.onSuitProp(line), this.view);
  }

  private tellGuide(): void {
    if (UserData.instance.isHideModeFirst) EventMgr.instance.event(EventName.GuideProp);
  }

  private readonly showPropTip = (): void => {
    const { propTip } = this.view;
    if (propTip.alpha >= 1) this.blinkStep = -BLINK_STEP;
    else if (propTip.alpha <= 0) this.blinkStep = BLINK_STEP;
    propTip.alpha = Clamp01(propTip.alpha + (this.blinkStep * clock.delta) / BLINK_MS);
  };
}

/** Props that can be taken into a match, by id. */
function carriable(): number[] {
  return Object.values(ConfigMgr.instance.getPropCfg() ?? {})
    .filter(({ id, type }) => type > ORB && !NOT_CARRIABLE.includes(id))
    .map(({ id }) => id)
    .sort((a, b) => a - b);
}
