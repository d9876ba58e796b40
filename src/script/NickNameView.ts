import { inputLock } from '../engine/core/inputLock.ts';
import type { Reply } from '../services/server/NetRequest.ts';
import { ServerApi } from '../services/server/ServerApi.ts';
import { ServerData } from '../services/server/ServerData.ts';
import { UserData } from '../services/UserData.ts';
import { EventMgr } from '../shell/events/EventMgr.ts';
import { EventName } from '../shell/events/EventName.ts';
import { GameUtils } from '../shell/GameUtils.ts';
import { SoundMgr } from '../shell/SoundMgr.ts';
import { UIMgr } from '../shell/UIMgr.ts';
import { NickNameViewUI } from '../ui/view/NickNameViewUI.ts';
import { fitContent } from './fitContent.ts';

declare module '../shell/UIConfig.ts' {
  interface Screens {
    'script/NickNameView': NickNameView;
  }
}

const RENAME_CARD = 51;
const LONGEST = 7;
const SPECIAL = /[`|@~!#$^&*()={}':;,[\].<>/?！￥…（）—【】‘；：“”。，、？]/;

/** The error message for an invalid name; undefined if it may be sent to the server. */
export function faultOfName(name: string): string | undefined {
  if (name.includes(' ')) return '名字中不能带有空格';
  if (name === '') return '名字不能为空';
  if (Array.from(name).length > LONGEST) return '名字长度超出限制!!';
  if (/[\r\n]/.test(name)) return '名字中不能带有回车';
  return SPECIAL.test(name) ? '名字中不能带有特殊字符' : undefined;
}

/** Renames the player and uses up a rename card, if the server accepts the name. */
export class NickNameView extends NickNameViewUI {
  override onAwake(): void {
    fitContent(this, this.contentView);
    this.tips.text = '请输入你所需要更改的昵称！';
    this.nickname_input.prompt = '请输入7字内昵称！';
    this.regClick(this.close_btn, this.onBack);
    this.regClick(this.use_btn, this.onUse);
    GameUtils.showDialog(this.contentView, 0);
    GameUtils.showDialog(this.close_btn, 1);
  }

  onUse(): void {
    const name = this.nickname_input.text;
    const fault = UserData.instance.hasProp(RENAME_CARD) ? faultOfName(name) : '暂未拥有改名卡';
    if (fault) {
      UIMgr.showTips(fault);
      return;
    }
    UIMgr.showTips('正在检验，请稍等......');
    // The dialog closes at once; input stays locked until the answer arrives.
    inputLock.lock(NickNameView);
    ServerApi.requestServerBus(ServerApi.makeRequestPackage(name, ServerData.BADWORDS_FILTRATION), reply => rename(name, reply), () => {
      inputLock.unlock(NickNameView);
      UIMgr.showTips('未知错误');
    });
    this.leave();
  }

  onBack(): void {
    GameUtils.StopPlayclicksound = false;
    SoundMgr.instance.playSoundByName('clickBack');
    EventMgr.instance.event(EventName.AmendName);
    this.leave();
  }
}

/** Changes the name and takes the card, or does neither. */
function rename(name: string, { data }: Reply): void {
  inputLock.unlock(NickNameView);
  const found = (data as { data?: { bads?: unknown[] } } | undefined)?.data?.bads;
  if (found?.length !== 0) {
    UIMgr.showTipsDown('名字中不能带有敏感词汇!!');
    return;
  }
  UserData.instance.reduceProp(RENAME_CARD, 1);
  UserData.instance.setPlayerName(name);
  UIMgr.showTipsDown('修改成功！！');
  EventMgr.instance.event(EventName.AmendName);
}
