// Runs a mini-game's package as its host would: with the host's calls, and without a page's names or `eval`.
import { Files } from './files.js';
import { hosts } from './hosts.js';
import { request } from './network.js';
import { playerCalls } from './player.js';
import { screenCalls } from './screen.js';
import { serviceCalls } from './services.js';
import { createInnerAudioContext, createWebAudioContext } from './sound.js';
import { storageCalls } from './storage.js';

/** Names of the language itself, and those that every host gives a game. WeChat has no `Intl` on Android. */
const LANGUAGE = 'Object Function Array Number parseFloat parseInt Infinity NaN undefined Boolean String Symbol Date Promise RegExp Error AggregateError EvalError RangeError ReferenceError SyntaxError TypeError URIError JSON Math ArrayBuffer Atomics Uint8Array Int8Array Uint16Array Int16Array Uint32Array Int32Array Float32Array Float64Array Uint8ClampedArray BigUint64Array BigInt64Array DataView Map BigInt Set WeakMap WeakSet WeakRef FinalizationRegistry Proxy Reflect decodeURI decodeURIComponent encodeURI encodeURIComponent escape unescape isFinite isNaN Iterator'.split(' ');
const GIVEN = 'console setTimeout clearTimeout setInterval clearInterval requestAnimationFrame cancelAnimationFrame'.split(' ');

const wish = new window.URLSearchParams(window.location.search);
const { name, globals = [], manifest = 'game.json', change } = hosts[wish.get('host') ?? 'wechat'];
const { subpackages } = await window.fetch(`/package/${manifest}`).then(response => response.json());
const files = new Files(subpackages);
const player = playerCalls();

/** What tests can do to the host, and what they can read from it. */
window.host = { raise: player.raise, events: [], game: undefined };

/** Until the game's second frame, WeChat on Android returns the size of an upright screen. */
let isUpright = true;
function system() {
  const [width, height] = isUpright ? [window.innerHeight, window.innerWidth] : [window.innerWidth, window.innerHeight];
  window.requestAnimationFrame(() => (isUpright = false));
  return {
    brand: 'stand-in', model: 'phone', system: 'Android 14', platform: 'android', benchmarkLevel: 30, pixelRatio: window.devicePixelRatio,
    screenWidth: width, screenHeight: height, windowWidth: width, windowHeight: height,
  };
}
const wechat = {
  ...screenCalls({ files, hasWebGL2: wish.get('webgl2') !== '0' }),
  ...player.calls,
  ...serviceCalls,
  ...storageCalls,
  getFileSystemManager: () => ({ readFile: files.readFile }),
  loadSubpackage: files.loadSubpackage,
  loadFont: files.loadFont,
  request,
  createWebAudioContext,
  createInnerAudioContext: createInnerAudioContext(files),
  getSystemInfoSync: system,
  getLaunchOptionsSync: () => ({ scene: Number(wish.get('scene') ?? 1001), query: {} }),
  /** Microseconds. */
  getPerformance: () => ({ now: () => window.performance.now() * 1000 }),
  restartMiniProgram: () => window.location.reload(),
};

// Without a time as argument, because hosts don't promise one.
const nextFrame = window.requestAnimationFrame.bind(window);
window.requestAnimationFrame = tell => nextFrame(() => tell());

const given = [...GIVEN, ...globals];
const hidden = Object.getOwnPropertyNames(window).filter(each => /^[A-Za-z_$][\w$]*$/.test(each) && ![...LANGUAGE, ...given].includes(each));
const bound = each => (typeof window[each] === 'function' && GIVEN.includes(each) ? window[each].bind(window) : window[each]);
const known = Object.fromEntries([...LANGUAGE, ...given].filter(each => each in window).map(each => [each, bound(each)]));
window.host.scope = Object.assign(known, { [name]: change(wechat) });

// Whatever the game writes into its global object becomes a variable in its whole script.
const cells = hidden.map(each => `${each}:{configurable:true,get:()=>${each},set:value=>{${each}=value}}`);
const code = await window.fetch(`/package/${wish.get('script') ?? 'game.js'}`).then(response => response.text());
const script = `(function(scope){var ${hidden.join(',')};var ${name}=scope.${name};var GameGlobal=Object.defineProperties(scope,{${cells}});var globalThis=GameGlobal;
(function(require,module,exports){${code}
}).call(undefined,undefined,{exports:{}},{});})(window.host.scope);`;
const element = window.document.createElement('script');
element.src = window.URL.createObjectURL(new window.Blob([script], { type: 'text/javascript' }));
window.document.body.append(element);
