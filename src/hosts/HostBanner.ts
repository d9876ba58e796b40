import type { AdOption, BannerAd, HostServices } from './HostServices.ts';

const WIDTH = 300;

/**
 * An advertisement in the lower left corner: in the middle and on the right it would cover the buttons that players need to
 * go on. It's created when it's first shown.
 */
export class HostBanner {
  private ad?: BannerAd;

  constructor(
    private readonly host: HostServices,
    private readonly name: AdOption,
  ) {}

  setVisible(isVisible: boolean): Promise<unknown> | void {
    if (isVisible) this.ad ??= this.create();
    return isVisible ? this.ad?.show() : this.ad?.hide();
  }

  private create(): BannerAd | undefined {
    const { windowHeight = 0 } = this.host.getSystemInfoSync();
    const ad = this.host.createBannerAd?.({ ...this.name, style: { left: 0, top: windowHeight, width: WIDTH } });
    ad?.onError?.(() => {});
    ad?.onResize?.(({ height }) => {
      ad.style.top = windowHeight - height;
    });
    return ad;
  }
}
