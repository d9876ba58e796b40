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
 * Plays a jointed figure, a `.sk` file: a layout record whose boxes are the bones and whose pictures hang on them, with
 * its movement as `ani1`. It loops by itself as soon as it has arrived.
 */
export class SkeletonPlayer extends View {
  #path = '';

  get url(): string {
    return this.#path;
  }
  set url(value: string | null) {
    this.#path = value ?? '';
    if (this.#path) void this.#load(this.#path);
  }

  async #load(url: string): Promise<void> {
    const isThere = await loader.load({ url, type: 'json' });
    if (!isThere || this.destroyed || url !== this.#path) return;
    this.destroyChildren();
    for (const animation of this.animations.splice(0)) animation.clear();
    const { child, animations } = loader.getRes<LayoutRecord>(url)!;
    buildLayout(this, { type: 'View', child, animations });
    this.animations[0]?.play(0, true);
  }
}

classes.register('SkeletonPlayer', SkeletonPlayer);
