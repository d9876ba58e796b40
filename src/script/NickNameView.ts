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
const LONGEST_SIGNATURE = 35;
/** Value of `data` that asks for a signature. */
const SIGNATURE = 1;
const SPECIAL = /[`|@~!#$^&*()={}':;,[\].<>/?！￥…（）—【】‘；：“”。，、？]/;

/** The error message for an invalid name; undefined if it may be sent to the server. */
export function faultOfName(name: string): string | undefined {
  return faultOf('名字', name, LONGEST) ?? (SPECIAL.test(name) ? '名字中不能带有特殊字符' : undefined);
}

function faultOf(what: '名字' | '签名', text: string, longest: number): string | undefined {
  if (text.includes(' ')) return `${what}中不能带有空格`;
  if (text === '') return `${what}不能为空`;
  if (Array.from(text).length > longest) return `${what}长度超出限制!!`;
  return /[\r\n]/.test(text) ? `${what}中不能带有回车` : undefined;
}

/** Renames the player and uses up a rename card, if the server accepts the name. */
export class NickNameView extends NickNameViewUI {
  /** `data` 1 asks for a signature instead, which is only checked: no profile has one yet. */
  declare dataSource: { data?: number } | undefined;

  override onAwake(): void {
    fitContent(this, this.contentView);
    const { isSignature } = this;
    this.tips.text = `请输入你所需要更改的${isSignature ? '签名' : '昵称'}！`;
    this.nickname_input.prompt = isSignature ? '请输入35字内签名！' : '请输入7字内昵称！';
    if (isSignature) {
      this.nicknamebg.height = 100;
      Object.assign(this.nickname_input, { height: 75, maxChars: LONGEST_SIGNATURE });
    }
    this.regClick(this.close_btn, this.onBack);
    this.regClick(this.use_btn, this.onUse);
    GameUtils.showDialog(this.contentView, 0);
    GameUtils.showDialog(this.close_btn, 1);
  }

  private get isSignature(): boolean {
    return this.dataSource?.data === SIGNATURE;
  }

  onUse(): void {
    const name = this.nickname_input.text;
    const faultOfText = this.isSignature ? faultOf('签名', name, LONGEST_SIGNATURE) : faultOfName(name);
    const fault = UserData.instance.hasProp(RENAME_CARD) ? faultOfText : '暂未拥有改名卡';
    if (fault) {
      UIMgr.showTips(fault);
      return;
    }
    if (this.isSignature) {
      this.leave();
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
