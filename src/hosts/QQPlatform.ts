import { PlatformType } from '../shell/platform/PlatformType.ts';
import { WechatPlatform } from './WechatPlatform.ts';

/** QQ has the same functions as WeChat. */
export class QQPlatform extends WechatPlatform {
  override platType: number = PlatformType.QQ;
}
