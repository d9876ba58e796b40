import { loader } from '../../engine/assets/Loader.ts';
import type { Box } from '../../engine/ui/Box.ts';
import type { Label } from '../../engine/ui/Label.ts';
import type { Node2D } from '../../engine/ui/Node2D.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import { UIMgr } from '../../shell/UIMgr.ts';
import type { FigureSlot } from './FigureSlot.ts';
import type { FigureStage } from './FigureStage.ts';

/** One of the figures that show a skin: the character itself, or its minion. */
export interface Actor<Skin> {
  slot: FigureSlot;
  urlOf(skin: Skin): string;
  make(skin: Skin): Node3D;
}

/** The ring that shows the loading progress of a figure. */
export interface LoadingRing {
  proBox: Box;
  /** The mask that reveals the ring. */
  pro: Node2D;
  pro_txt: Label;
}

interface HowShown<Skin> {
  /** Called when the skin's figure has appeared. */
  onStand?: (skin: Skin) => void;
  /** The angle of each new figure, in degrees. */
  turn?: number;
}

/** Shows the chosen skin on a stage and loads it first if necessary. If the choice changes meanwhile, only the last one is shown. */
export class FigurePreview<Skin extends object> {
  /** The number of the last choice. Figures that were loaded for earlier ones are ignored, even if the skin is the same. */
  private asked = 0;
  private isOver = false;

  constructor(
    private readonly stage: FigureStage,
    private readonly ring: LoadingRing,
    private readonly actors: readonly Actor<Skin>[],
    private readonly how: HowShown<Skin> = {},
  ) {}

  show(skin: Skin): void {
    const question = ++this.asked;
    const urls = this.actors.map(actor => actor.urlOf(skin));
    if (urls.every(url => loader.isCompletelyLoaded(url))) {
      this.changeSkin(skin);
      return;
    }
    this.ring.proBox.visible = true;
    this.stage.isLit = false;
    this.updatePro(0);
    void this.fetch(skin, urls, () => question === this.asked && !this.isOver);
  }

  /** Loads the skin. If the connection fails, tells the player and keeps trying. */
  private async fetch(skin: Skin, urls: readonly string[], isWanted: () => boolean): Promise<void> {
    let isThere = await loader.load(urls, share => isWanted() && this.updatePro(share));
    if (!isThere && isWanted()) {
      UIMgr.showTips('网络异常,请检查网络~');
      this.updatePro(0);
      isThere = await loader.loadEssential(urls, isWanted);
    }
    if (isThere && isWanted()) this.changeSkin(skin);
  }

  /** Ignores everything that is still loading. */
  end(): void {
    this.isOver = true;
    this.stage.letGo();
  }

  clear(): void {
    this.end();
    for (const { slot } of this.actors) slot.clear();
  }

  private changeSkin(skin: Skin): void {
    this.ring.proBox.visible = false;
    this.stage.isLit = true;
    this.stage.turn = this.how.turn ?? 0;
    this.actors.forEach(({ slot, make }, i) => slot.show(() => make(skin), i === 0 ? () => this.how.onStand?.(skin) : undefined));
  }

  private updatePro(share: number): void {
    // With equal angles `drawPie` would draw a full circle.
    this.ring.pro.graphics.clear().drawPie(32, 32, 40, 0, Math.max(1, 360 * share), '#ffffff');
    this.ring.pro_txt.text = `${Math.ceil(100 * share)}%`;
  }
}
