import { asParam, Level } from './Level.ts';

/** Adapts a host's Web Audio to browsers: `connect` must return the node, and volumes must change smoothly. */
export function asInBrowsers(context: AudioContext): AudioContext {
  const { createGain, createBufferSource, createDynamicsCompressor } = context;
  const chained = <Node extends AudioNode>(node: Node): Node => {
    const { connect } = node;
    node.connect = ((to: AudioNode) => {
      (connect as (to: AudioNode) => void).call(node, to);
      return to;
    }) as Node['connect'];
    return node;
  };
  context.createBufferSource = () => chained(createBufferSource.call(context));
  context.createDynamicsCompressor = () => chained(createDynamicsCompressor.call(context));
  context.createGain = () => {
    const node = chained(createGain.call(context));
    const own = node.gain;
    if (!own.setTargetAtTime) Object.defineProperty(node, 'gain', { value: asParam(new Level(value => (own.value = value)), context) });
    return node;
  };
  return context;
}
