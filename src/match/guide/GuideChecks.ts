import { InteractionChecks } from '../normal/InteractionChecks.ts';

/** In the first night the lesson itself knows when the seal is broken, and who leaves. */
export class GuideChecks extends InteractionChecks {
  protected override checkGate(): void {}
}
