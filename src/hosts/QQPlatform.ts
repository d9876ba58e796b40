import { PlatformType } from '../shell/platform/PlatformType.ts';
import { WechatPlatform } from './WechatPlatform.ts';

/** QQ's calls are WeChat's. */
export class QQPlatform extends WechatPlatform {
  override platType: number = PlatformType.QQ;
}
