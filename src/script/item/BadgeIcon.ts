import { timer } from '../../engine/time/timer.ts';
import { Box } from '../../engine/ui/Box.ts';
import { Image } from '../../engine/ui/Image.ts';
import { Label } from '../../engine/ui/Label.ts';
import { UIEvent } from '../../engine/ui/UIEvent.ts';
import { INK } from '../../shell/layouts/colours.ts';

const HIDERS = 2;
/** All sizes below are those of the original picture, before this scale is applied. */
const SCALE = 0.3;
const FIRST_SIGHT_MS = 3000;
const AFTER_TOUCH_MS = 1500;

/** A badge with its count. Its name is visible for a moment at first, and again when the badge is pressed. */
export class BadgeIcon extends Image {
  readonly IconNum = new Label();
  readonly bubble = new Box();
  readonly TextBg = new Image();
  readonly IconName = new Label();

  constructor(
    skin: string,
    name: string,
    count: number,
    /** 2: a hider's badge; 3: a hunter's. */
    readonly type: number,
  ) {
    super(skin);
    const isHiders = type === HIDERS;
    const color = isHiders ? '#f9ff59' : '#ff5c5c';
    this.TextBg.skin = `commercializeiii/settlement_floor_${isHiders ? 4 : 5}.png`;
    Object.assign(this.IconNum, { text: `×${count}`, color, stroke: 8, strokeColor: INK });
    Object.assign(this.IconName, { text: name, color, stroke: 2, strokeColor: INK });
  }

  init(): void {
    this.addChild(this.bubble).addChild(this.TextBg);
    this.addChild(this.IconNum);
    this.bubble.addChild(this.IconName);
    this.on(UIEvent.DOWN, this, this.CheckDown);
    this.on(UIEvent.UP, this, this.CheckUp);
    this.on(UIEvent.OUT, this, this.CheckMoveUp);
    Object.assign(this.IconName, { fontSize: 20, centerX: 0, centerY: -2.5 });
    Object.assign(this.TextBg, { left: 0, right: 0, top: 0, bottom: 0, sizeGrid: '12,16,12,16' });
    Object.assign(this.bubble, { width: 64, height: 30, scaleX: 3.5, scaleY: 3.5, centerX: -10, centerY: -80 });
    Object.assign(this.IconNum, { fontSize: 50, right: -50, bottom: -15 });
    this.scale(SCALE, SCALE);
    this.showName(true);
    timer.once(FIRST_SIGHT_MS, this, this.HideText);
  }

  private CheckDown(): void {
    this.showName(true);
  }

  private CheckUp(): void {
    timer.once(AFTER_TOUCH_MS, this, this.HideText);
  }

  private CheckMoveUp(): void {
    this.CheckUp();
  }

  private HideText(): void {
    this.showName(false);
  }

  private showName(isShown: boolean): void {
    this.TextBg.visible = this.IconName.visible = isShown;
  }
}
