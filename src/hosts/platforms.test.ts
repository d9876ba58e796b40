import { beforeEach, expect, it, vi } from 'vitest';
import { freshEngine, pass } from '../engine/testing.ts';
import { clock } from '../engine/time/clock.ts';
import type { DefaultPlatform } from '../shell/platform/DefaultPlatform.ts';
import type { HostName } from './Deployment.ts';
import type { HostServices, RewardedFilm } from './HostServices.ts';
import { platformOf } from './platformOf.ts';

vi.hoisted(() => void Object.assign(globalThis, { wx: { request() {}, getFileSystemManager() {} } }));

type Playing = DefaultPlatform & { playVideo?(done: (isWatched: boolean, isShown: boolean) => void): void };

const on = (host: HostName, services: Partial<HostServices>, film = ''): Playing =>
  platformOf({ host, ads: { film }, server: '', network: '', packages: [] }, { onShow() {}, ...services } as HostServices);

beforeEach(() => void freshEngine());

it.each<[HostName, object, object]>([
  ['wechat', { code: 'c' }, { wxcode: 'c' }],
  ['bytedance', { code: 'c', anonymousCode: 'a' }, { wxcode: { code: 'c', anonymousCode: 'a' } }],
  ['bytedance', { anonymousCode: 'a' }, { wxcode: { code: '', anonymousCode: 'a' } }],
  ['oppo', { data: { token: 't' } }, { wxcode: 't' }],
  ['vivo', { data: { token: 't' } }, { token: 't' }],
])('%s passes its log-in in the format of the game server', (host, result, credential) => {
  const hear = vi.fn();
  on(host, { login: option => option.success!(result) }).login(hear);
  on(host, { login: option => option.fail!('') }).login(hear);
  on(host, {}).login(hear);
  expect(hear.mock.calls).toEqual([[{ code: 0, ...credential }], [{ code: 1 }], [{ code: 1 }]]);
});

it.each<[HostName, number | string | undefined, number | undefined]>([
  ['wechat', 1023, 1023],
  ['bytedance', '021020', 1023],
  ['bytedance', '101020', 1023],
  ['bytedance', '021010', undefined],
  ['bytedance', '', undefined],
])('%s, opened from %s, is scene %s to the game', (host, scene, known) => {
  expect(on(host, { getLaunchOptionsSync: () => ({ scene }) }).getLaunchOptionsSync().scene).toBe(known);
});

it('a video is only rewarded if it was watched, and pauses the match', async () => {
  let close: Parameters<RewardedFilm['onClose']>[0] = () => {};
  let fail: (error: unknown) => void = () => {};
  const film: RewardedFilm = { load: () => Promise.resolve(), show: () => Promise.resolve(), onClose: tell => void (close = tell), onError: tell => void (fail = tell) };
  const platform = on('wechat', { createRewardedVideoAd: () => film }, 'film');
  const end = vi.fn();
  const ways = [() => close({ isEnded: true }), () => close({ isEnded: false }), () => close(), () => fail('no film')];
  for (const way of ways) {
    platform.playVideo!(end);
    await pass(100);
    expect(clock.isPaused).toBe(true);
    way();
    expect(clock.isPaused).toBe(false);
  }
  film.load = () => new Promise(() => {});
  platform.playVideo!(end);
  await pass(11_000);
  expect(end.mock.calls).toEqual([[true, true], [false, true], [true, true], [false, false], [false, false]]);
  expect(on('wechat', {}, 'film').playVideo).toBeUndefined();
});

it('a video that loads too late is not shown', async () => {
  const loads: (() => void)[] = [];
  let isOpen = false;
  let close: Parameters<RewardedFilm['onClose']>[0] = () => {};
  const show = vi.fn(() => (isOpen ? Promise.reject(new Error('shown already')) : ((isOpen = true), Promise.resolve())));
  const film: RewardedFilm = { load: () => new Promise<void>(done => loads.push(done)), show, onClose: tell => void (close = tell), onError() {} };
  const platform = on('wechat', { createRewardedVideoAd: () => film }, 'film');
  const ends = [vi.fn(), vi.fn()];
  platform.playVideo!(ends[0]!);
  await pass(11_000);
  platform.playVideo!(ends[1]!);
  for (const load of loads) load();
  await pass(100);
  close({ isEnded: true });
  expect(ends.map(end => end.mock.calls)).toEqual([[[false, false]], [[true, true]]]);
  expect(show).toHaveBeenCalledOnce();
});

it('the banner is in the lower left corner, where screens leave room for it', () => {
  const style = { left: 0, top: 0 };
  const createBannerAd: HostServices['createBannerAd'] = option => ({
    style: Object.assign(style, option.style),
    show() {},
    hide() {},
    onResize: tell => tell({ width: 300, height: 104 }),
  });
  const services = { onShow() {}, getSystemInfoSync: () => ({ windowWidth: 667, windowHeight: 375 }), createBannerAd } as unknown as HostServices;
  platformOf({ host: 'wechat', ads: { banner: 'banner' }, server: '', network: '', packages: [] }, services).setBannerVisible(true);
  expect(style).toMatchObject({ left: 0, top: 271 });
});

it('the game continues if the host refuses advertisements', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const refuse = () => {
    throw new Error('refused');
  };
  const services = { onShow() {}, getSystemInfoSync: () => ({}), createRewardedVideoAd: refuse, createBannerAd: refuse, createCustomAd: refuse } as unknown as HostServices;
  const ads = { film: 'film', banner: 'banner', custom: [{ name: 'custom', left: 0, top: 0 }] };
  const platform: Playing = platformOf({ host: 'wechat', ads, server: '', network: '', packages: [] }, services);
  platform.setBannerVisible(true);
  platform.setCustomAdVisible(true, 0);
  expect(platform.playVideo).toBeUndefined();
});

it('on WeChat, being away long enough counts as sharing', async () => {
  let show = () => {};
  const platform = on('wechat', { onShow: tell => void (show = tell), shareAppMessage() {} });
  const [success, fail] = [vi.fn(), vi.fn()];
  for (const away of [1000, 3000]) {
    platform.onShare({ title: 'Quillmarsh', shareTime: 2000, success, fail });
    await pass(away);
    show();
  }
  expect([success.mock.calls.length, fail.mock.calls.length]).toEqual([1, 1]);
});
