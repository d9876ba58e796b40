import { globals } from '../engine/host/page.ts';
import { storage } from '../engine/host/storage.ts';
import { GameConst } from '../shell/GameConst.ts';
import { platform } from '../shell/platform/platform.ts';
import { readStored } from './profile/readStored.ts';

export type TrackData = Record<string, string | number>;

const ONCE = 'um_onceMap';

/** Analytics events. They're only sent on WeChat; elsewhere they're only logged. */
export class UmengPlatform {
  static use = false;
  private static um_onceMap: Record<string, string> = {};

  static init(): void {
    UmengPlatform.use = true;
    const stored = readStored(storage.get(ONCE) ?? '', null);
    UmengPlatform.um_onceMap = typeof stored === 'object' && stored !== null ? (stored as Record<string, string>) : {};
  }

  static trackEvent(name: string, data?: TrackData): void {
    if (UmengPlatform.use && globals['wx'] !== undefined) {
      if (data) data['version'] = platform().getVersion() || '1.0.6';
      platform().umenTrackEvent(name, data);
    }
    if (platform()?.getSystemInfoSync()?.brand !== 'PC') return;
    if (data) data['version'] = '1.0.0';
    if (GameConst.DebugLog) console.log('友盟打点：', name, data);
  }

  /** Sends an event at most once from this device. */
  static onceTrackEvent(name: string, data?: TrackData): void {
    if (Object.hasOwn(UmengPlatform.um_onceMap, name)) {
      if (GameConst.DebugLog) console.log('一次性友盟打点，已打点：', name);
      return;
    }
    UmengPlatform.um_onceMap[name] = name;
    storage.set(ONCE, JSON.stringify(UmengPlatform.um_onceMap));
    if (GameConst.DebugLog) console.log('友盟打点：', name);
    UmengPlatform.trackEvent(name, data);
  }
}
