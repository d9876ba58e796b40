import type { DefaultPlatform } from '../shell/platform/DefaultPlatform.ts';
import { BytedancePlatform } from './BytedancePlatform.ts';
import type { AdNames, Deployment, HostName } from './Deployment.ts';
import type { HostServices } from './HostServices.ts';
import { OppoPlatform } from './OppoPlatform.ts';
import { QQPlatform } from './QQPlatform.ts';
import { VivoPlatform } from './VivoPlatform.ts';
import { WechatPlatform } from './WechatPlatform.ts';
import { XiaomiPlatform } from './XiaomiPlatform.ts';

const platforms: Record<HostName, new (host: HostServices, ads: AdNames) => DefaultPlatform> = {
  wechat: WechatPlatform,
  qq: QQPlatform,
  bytedance: BytedancePlatform,
  oppo: OppoPlatform,
  vivo: VivoPlatform,
  xiaomi: XiaomiPlatform,
};

/** Creates the platform object for a host. */
export function platformOf({ host, ads }: Deployment, services: HostServices): DefaultPlatform {
  return new platforms[host](services, ads);
}
