/** Blurs a node with all its children. */
export class BlurFilter {
  readonly kind = 'blur';

  constructor(readonly strength = 4) {}
}
