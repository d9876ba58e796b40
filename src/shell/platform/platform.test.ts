import { expect, it } from 'vitest';
import { changePlatform, platform, type Platform } from './platform.ts';
import { PlatformType } from './PlatformType.ts';

it('without a host the game is the Android shell build', () => {
  changePlatform(undefined);
  expect(platform()).toMatchObject({ platType: 9001, isAndroidxiaomi: true, isWechat: false, isAndroid_Xiaomi: true });
});

it("adds missing members to the host's object, and keeps existing ones, even null and false", () => {
  const host = { platType: PlatformType.Wechat, isAndroid_Xiaomi: false, getVersion: null } as unknown as Partial<Platform>;
  changePlatform(host);
  expect(platform()).toMatchObject({ isWechat: true, isAndroidxiaomi: false, isAndroid_Xiaomi: false, getVersion: null });
  expect(platform().getSystemInfoSync().model).toBe('web');
});

it('a platform type that is a text sets no flag', () => {
  changePlatform({ platType: '2001' as unknown as number });
  expect(platform().isWechat).toBe(false);
});
