/** Blurs a node with all its children. */
export class BlurFilter {
  constructor(readonly strength = 4) {}
}
