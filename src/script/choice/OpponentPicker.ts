import { Box } from '../../engine/ui/Box.ts';
import { Label } from '../../engine/ui/Label.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { GameConst } from '../../shell/GameConst.ts';
import type { UIBaseView } from '../../shell/UIBaseView.ts';

const COLUMNS = 10;
const CELL = { width: 90, height: 30 };

/** For developers: chooses the opponents, which are the boss for a hider and the hiders for a hunter. */
export class OpponentPicker extends Box {
  private readonly header = this.write('', 0, 0);

  constructor(
    private readonly screen: UIBaseView,
    private readonly isHunter: boolean,
  ) {
    super();
    const { skinBossID, skinRoleID } = ConfigMgr.instance.getAiManagementCfgById(1)!;
    const skins = isHunter ? skinRoleID : skinBossID;
    skins.forEach((skin, i) => this.offer(skin, i % COLUMNS, 1 + Math.floor(i / COLUMNS)));
    this.size(COLUMNS * CELL.width, (1 + Math.ceil(skins.length / COLUMNS)) * CELL.height);
    Object.assign(this, { bgColor: '#ffffff', centerX: 0, bottom: 0 });
    this.showChosen();
  }

  private offer(skin: number, column: number, row: number): void {
    this.screen.regClick(this.write(String(skin), column, row), () => {
      if (!this.isHunter) GameConst.SelectBossId = skin;
      else if (GameConst.SelectRole.includes(skin)) GameConst.SelectRole = GameConst.SelectRole.filter(id => id !== skin);
      else GameConst.SelectRole.push(skin);
      this.showChosen();
    });
  }

  private showChosen(): void {
    const { SelectBossId, SelectRole } = GameConst;
    this.header.text = this.isHunter ? `添加角色ID:${SelectRole.join(' ')}` : `选择bossID:${SelectBossId === -1 ? '' : SelectBossId}`;
  }

  private write(text: string, column: number, row: number): Label {
    const label = new Label(text);
    return this.addChild(Object.assign(label, { x: column * CELL.width, y: row * CELL.height, fontSize: 20, color: '#000000' }));
  }
}
