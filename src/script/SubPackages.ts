import { platform } from '../shell/platform/platform.ts';

/** Packages of the game that must be loaded on WeChat before any file in them can be read. */
export class SubPackages {
  private readonly shares: number[];

  constructor(private readonly names: readonly string[]) {
    this.shares = names.map(() => 0);
  }

  get count(): number {
    return this.names.length;
  }

  /** The total progress, with `rest` as the progress of everything that is loaded after the packages. */
  shareWith(rest: number): number {
    return (this.shares.reduce((sum, share) => sum + share, 0) + rest) / (this.count + 1);
  }

  /** Loads the packages one after another. Returns false as soon as one fails. */
  async load(onProgress: (share: number) => void): Promise<boolean> {
    try {
      for (const [i, name] of this.names.entries()) {
        const report = (percent: number) => {
          this.shares[i] = percent / 100;
          onProgress(this.shareWith(0));
        };
        await platform().loadSubpackage(name, report);
        report(100);
      }
      return true;
    } catch {
      return false;
    }
  }
}
