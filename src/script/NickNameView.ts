import { inputLock } from '../engine/core/inputLock.ts';
import { RENAME_CARD } from '../services/config/knownGoods.ts';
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

const SPECIAL = /[`|@~!#$^&*()={}':;,[\].<>/?！￥…（）—【】‘；：“”。，、？]/;

/** What the dialog asks for, as its messages and its prompts call it, and the most characters. */
interface Wanted {
  inMessages: string;
  inPrompts: string;
  longest: number;
}

const NAME: Wanted = { inMessages: '名字', inPrompts: '昵称', longest: 7 };
const SIGNATURE: Wanted = { inMessages: '签名', inPrompts: '签名', longest: 35 };

/** The error message for an invalid name; undefined if it may be sent to the server. */
export function faultOfName(name: string): string | undefined {
  return faultOf(name, NAME) ?? (SPECIAL.test(name) ? '名字中不能带有特殊字符' : undefined);
}

function faultOf(text: string, { inMessages, longest }: Wanted): string | undefined {
  if (text.includes(' ')) return `${inMessages}中不能带有空格`;
  if (text === '') return `${inMessages}不能为空`;
  if (Array.from(text).length > longest) return `${inMessages}长度超出限制!!`;
  return /[\r\n]/.test(text) ? `${inMessages}中不能带有回车` : undefined;
}

/**
 * Renames the player and uses up a rename card, if the server accepts the name. Can also ask for a signature, which is only
 * checked, because profiles have none.
 */
export class NickNameView extends NickNameViewUI {
  /** `data` is 1 for a signature. */
  declare dataSource: { data?: number } | undefined;

  override onAwake(): void {
    fitContent(this, this.contentView);
    const { inPrompts, longest } = this.wanted;
    this.tips.text = `请输入你所需要更改的${inPrompts}！`;
    this.nickname_input.prompt = `请输入${longest}字内${inPrompts}！`;
    this.nickname_input.maxChars = longest;
    if (this.wanted === SIGNATURE) this.makeRoom();
    this.regClick(this.close_btn, this.onBack);
    this.regClick(this.use_btn, this.onUse);
    GameUtils.showDialog(this.contentView, 0);
    GameUtils.showDialog(this.close_btn, 1);
  }

  private get wanted(): Wanted {
    return this.dataSource?.data === 1 ? SIGNATURE : NAME;
  }

  /** Makes the text field two lines high. */
  private makeRoom(): void {
    this.nicknamebg.height = 100;
    this.nickname_input.height = 75;
    this.nickname_input.multiline = this.nickname_input.wordWrap = true;
  }

  onUse(): void {
    const { text } = this.nickname_input;
    const isName = this.wanted === NAME;
    const faultOfText = isName ? faultOfName(text) : faultOf(text, SIGNATURE);
    const fault = UserData.instance.hasProp(RENAME_CARD) ? faultOfText : '暂未拥有改名卡';
    if (fault) {
      UIMgr.showTips(fault);
      return;
    }
    if (isName) requestName(text);
    this.leave();
  }

  onBack(): void {
    GameUtils.StopPlayclicksound = false;
    SoundMgr.instance.playSoundByName('clickBack');
    EventMgr.instance.event(EventName.AmendName);
    this.leave();
  }
}

/** Asks the server whether the name is acceptable. Input stays locked until the answer arrives. */
function requestName(name: string): void {
  UIMgr.showTips('正在检验，请稍等......');
  inputLock.lock(NickNameView);
  ServerApi.requestServerBus(ServerApi.makeRequestPackage(name, ServerData.BADWORDS_FILTRATION), reply => rename(name, reply), () => {
    inputLock.unlock(NickNameView);
    UIMgr.showTips('未知错误');
  });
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
