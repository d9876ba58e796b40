import { BTDataName } from '../../world/tree/BTDataName.ts';
import { GateAction } from './GateAction.ts';
import { wayOut } from '../../world/nav/wayOut.ts';

/** Makes an AI hider run to the open gate. */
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
