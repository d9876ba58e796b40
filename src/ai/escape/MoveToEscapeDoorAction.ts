import { BTDataName } from '../../world/tree/BTDataName.ts';
import { GateAction } from './GateAction.ts';
import { wayOut } from '../../world/nav/wayOut.ts';

/** The gate is open: an AI hider runs for it. */
export class MoveToEscapeDoorAction extends GateAction {
  protected readonly reach = { distance: 1, height: 2 };
  private readonly isOut = this.slot(BTDataName.ArriveAtTrueDoor);

  protected get goal() {
    return wayOut(this.match.mapId);
  }

  protected setArrived(hasArrived: boolean): void {
    this.isOut.value = hasArrived;
  }
}
