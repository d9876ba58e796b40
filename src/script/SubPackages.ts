import { platform } from '../shell/platform/platform.ts';

/** Parts of the game that WeChat brings before anything in them can be read. */
export class SubPackages {
  private readonly shares: number[];

  constructor(private readonly names: readonly string[]) {
    this.shares = names.map(() => 0);
  }

  get count(): number {
    return this.names.length;
  }

  /** How much is there, when of all that follows so much has come. */
  shareWith(rest: number): number {
    return (this.shares.reduce((sum, share) => sum + share, 0) + rest) / (this.count + 1);
  }

  /** One after the other; false as soon as one fails. */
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
