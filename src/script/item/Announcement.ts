import { Label } from '../../engine/ui/Label.ts';
import { UIConfig } from '../../shell/UIConfig.ts';
import { BROWN } from '../../shell/layouts/colours.ts';
import { AnnouncementUI } from '../../ui/item/AnnouncementUI.ts';
import { bindBackButton } from './backButton.ts';

export interface NoticeEntry {
  title: string;
  content: readonly string[];
}

const FIRST_LINE = 50;
const AFTER_HEADING = 30;
const LINE = 25;

/** Shows a list of entries, each with its number. */
export class Announcement extends AnnouncementUI {
  /** The entries, and the file of the title's picture. */
  declare dataSource: readonly [entries: readonly NoticeEntry[], title?: string] | undefined;

  override onAwake(): void {
    this.ShowAnnouncement();
    this.addEvent();
    const title = this.dataSource?.[1];
    if (title) this.title.skin = `commercializeIV/${title}`;
  }

  ShowAnnouncement(): void {
    let y = FIRST_LINE;
    this.dataSource?.[0].forEach(({ title, content }, i) => {
      this.addLine(`${i + 1}.${title}`, y, -30, 22);
      y += AFTER_HEADING;
      for (const line of content) {
        this.addLine(`----${line}`, y, 40, 20);
        y += LINE;
      }
    });
  }

  addEvent(): void {
    bindBackButton(this, this.no, UIConfig.Announcement);
  }

  private addLine(text: string, y: number, centerX: number, fontSize: number): void {
    this.father.addChild(Object.assign(new Label(text), { y, centerX, fontSize, width: 700, height: LINE, color: BROWN, align: 'center' }));
  }
}
