import { reportOnce } from '../engine/core/report.ts';
import { loadPackage } from '../engine/host/mini/packages.ts';
import { DefaultPlatform, type LoginAnswer, type ShareOptions, type SystemInfo } from '../shell/platform/DefaultPlatform.ts';
import type { AdNames } from './Deployment.ts';
import { HostBanner } from './HostBanner.ts';
import { HostFilm } from './HostFilm.ts';
import type { AdOption, HostServices, LoginResult, ShownAd } from './HostServices.ts';

/** The base class for mini-game hosts. Services that a host lacks use the defaults. */
export abstract class MiniPlatform extends DefaultPlatform {
  /** Undefined if the host has no rewarded video. The player is then told that there is none. */
  playVideo?: (done: (isWatched: boolean, isShown: boolean) => void) => void;
  private readonly banner?: HostBanner;
  private readonly customAds = new Map<number, ShownAd | undefined>();

  constructor(
    protected readonly host: HostServices,
    private readonly ads: AdNames,
  ) {
    super();
    void attempt(() => {
      const film = ads.film ? host.createRewardedVideoAd?.(this.nameAd(ads.film)) : undefined;
      if (!film) return;
      const shown = new HostFilm(film);
      this.playVideo = done => shown.play(done);
    });
    if (ads.banner) this.banner = new HostBanner(host, this.nameAd(ads.banner));
  }

  override getSystemInfoSync(): SystemInfo {
    const { brand = '', model = '', system = '', benchmarkLevel = -1, ...sizes } = this.host.getSystemInfoSync();
    return { ...sizes, brand, model, system, benchmarkLevel };
  }

  override login(callback: (answer: LoginAnswer) => void): void {
    const fail = () => callback({ code: 1 });
    if (this.host.login) this.host.login({ force: false, success: result => callback({ code: 0, ...this.credential(result) }), fail });
    else fail();
  }

  override onShow(callback: () => void): void {
    this.host.onShow(callback);
  }

  override onHide(callback: () => void): void {
    this.host.onHide(callback);
  }

  override setBannerVisible(isVisible: boolean): void {
    void attempt(() => this.banner?.setVisible(isVisible));
  }

  override setCustomAdVisible(isVisible: boolean, slot: number): void {
    void attempt(() => {
      if (isVisible && !this.customAds.has(slot)) this.customAds.set(slot, this.createCustomAd(slot));
      const ad = this.customAds.get(slot);
      return isVisible ? ad?.show() : ad?.hide();
    });
  }

  override loadSubpackage(name: string, onProgress?: (percent: number) => void): Promise<void> {
    return loadPackage(name, onProgress);
  }

  override onShare(options: ShareOptions): void {
    if (!this.host.shareAppMessage) return super.onShare(options);
    this.host.shareAppMessage({ title: options.title, success: () => options.success(true), fail: () => options.fail() });
  }

  override vibrateShort(): void {
    this.host.vibrateShort?.({ type: 'light' });
  }

  override vibrateLong(): void {
    this.host.vibrateLong?.({});
  }

  /** The part of a log-in's result that the game server needs. */
  protected abstract credential(result: LoginResult): Omit<LoginAnswer, 'code'>;

  protected nameAd(adUnitId: string): AdOption {
    return { adUnitId };
  }

  private createCustomAd(slot: number): ShownAd | undefined {
    const place = this.ads.custom?.[slot];
    if (!place) return undefined;
    const { name, ...style } = place;
    const ad = this.host.createCustomAd?.({ ...this.nameAd(name), style });
    ad?.onError?.(() => {});
    return ad;
  }
}

/** Creates, shows or hides an advertisement. The game continues if the host can't do that. */
async function attempt(change: () => Promise<unknown> | void): Promise<void> {
  try {
    await change();
  } catch (error) {
    reportOnce('ads', "The host can't show an advertisement", error);
  }
}
