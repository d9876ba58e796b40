import type { Node3D } from '../../engine/scene/Node3D.ts';

/** The dolls that stand in for their owners, by the owner's role. */
export class Doll30206System {
  static readonly instance = new Doll30206System();

  getModel(_roleId: number): { readonly Model: Node3D } | undefined {
    return undefined;
  }
}
