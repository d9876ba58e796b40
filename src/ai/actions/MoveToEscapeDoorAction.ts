import { BTDataName } from '../../world/tree/BTDataName.ts';
import { wayOut } from '../wayOut.ts';
import { GateAction } from './GateAction.ts';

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
