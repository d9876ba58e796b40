import { bare } from './bare.js';

const LEVEL = ['value', 'minValue', 'maxValue', 'defaultValue'];

/** Web Audio as hosts have it: gains have no automation, `connect` returns nothing, and decoding uses callbacks. */
export function createWebAudioContext() {
  const context = new window.AudioContext();
  const { decodeAudioData } = context;
  context.decodeAudioData = (bytes, done, fail) => void decodeAudioData.call(context, bytes).then(done, fail);
  for (const name of ['createGain', 'createBufferSource', 'createDynamicsCompressor']) {
    const create = context[name];
    context[name] = () => {
      const node = create.call(context);
      const { connect } = node;
      node.connect = target => void connect.call(node, target);
      if (node.gain) bare(node.gain, LEVEL);
      Object.defineProperty(node, 'context', { value: undefined });
      return node;
    };
  }
  return context;
}

/** Plays one file. */
export const createInnerAudioContext = files => () => {
  const audio = new window.Audio();
  const ended = [];
  const failed = [];
  audio.onended = () => ended.forEach(tell => tell());
  audio.onerror = () => failed.forEach(tell => tell({ errCode: 10002 }));
  return {
    get src() { return audio.src; },
    set src(path) { audio.src = files.resolve(path) ?? ''; },
    get loop() { return audio.loop; },
    set loop(isEndless) { audio.loop = isEndless; },
    get volume() { return audio.volume; },
    set volume(volume) { audio.volume = volume; },
    get playbackRate() { return audio.playbackRate; },
    set playbackRate(rate) { audio.playbackRate = rate; },
    get paused() { return audio.paused; },
    play: () => void audio.play().catch(() => {}),
    pause: () => audio.pause(),
    stop: () => { audio.pause(); audio.currentTime = 0; },
    destroy: () => audio.removeAttribute('src'),
    onEnded: tell => ended.push(tell),
    onError: tell => failed.push(tell),
  };
};
