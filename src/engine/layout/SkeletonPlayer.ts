import { loader } from '../assets/Loader.ts';
import { classes } from '../core/classes.ts';
import { View } from '../ui/View.ts';
import { buildLayout } from './LayoutBuilder.ts';
import type { LayoutRecord } from './LayoutRecord.ts';

declare module './LayoutRecord.ts' {
  interface WidgetClasses {
    SkeletonPlayer: SkeletonPlayer;
  }
}

/**
 * Plays a 2D figure with joints from a `.sk` file. The file is a layout record: boxes are the bones, pictures are
 * attached to them, and `ani1` is the movement. It starts looping when it has been loaded.
 */
export class SkeletonPlayer extends View {
  private $url = '';

  get url(): string {
    return this.$url;
  }
  set url(value: string | null) {
    this.$url = value ?? '';
    if (this.$url) void this.$load(this.$url);
  }

  private async $load(url: string): Promise<void> {
    const isThere = await loader.load({ url, type: 'json' });
    if (!isThere || this.destroyed || url !== this.$url) return;
    this.destroyChildren();
    for (const animation of this.animations.splice(0)) animation.clear();
    const { child, animations } = loader.getRes<LayoutRecord>(url)!;
    buildLayout(this, { type: 'View', child, animations });
    this.animations[0]?.play(0, true);
  }
}

classes.register('SkeletonPlayer', SkeletonPlayer);
