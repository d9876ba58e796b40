import { answer } from './bare.js';
import { newCode } from './services.js';

const without = (calls, ...names) => Object.fromEntries(Object.entries(calls).filter(([name]) => !names.includes(name)));
const KEYBOARD = ['showKeyboard', 'hideKeyboard', 'onKeyboardInput', 'onKeyboardConfirm', 'onKeyboardComplete'];
const ONLY_WECHAT = ['createWebAudioContext', 'getPerformance', 'reportEvent', 'getAccountInfoSync', 'restartMiniProgram'];
const token = option => setTimeout(() => answer(option, true, { data: { token: newCode() } }));

/**
 * The hosts as far as their calls are known: the name of their global object, how they differ from WeChat, and which names of
 * a web page the game's script can use besides. What is unknown is missing.
 */
export const hosts = {
  wechat: { name: 'wx', change: calls => calls },
  qq: { name: 'qq', change: calls => without(calls, ...ONLY_WECHAT, ...KEYBOARD, 'createCustomAd') },
  bytedance: {
    name: 'tt',
    change: calls => ({
      ...without(calls, ...ONLY_WECHAT, ...KEYBOARD, 'createCustomAd', 'loadFont'),
      login: option => setTimeout(() => answer(option, true, { code: newCode(), anonymousCode: newCode() })),
      getLaunchOptionsSync: () => ({ ...calls.getLaunchOptionsSync(), scene: '021001' }),
    }),
  },
  oppo: {
    name: 'qg',
    manifest: 'manifest.json',
    globals: ['localStorage', 'XMLHttpRequest'],
    change: calls => ({
      ...without(calls, ...ONLY_WECHAT, 'request', 'loadFont', 'shareAppMessage', 'getStorageSync', 'setStorageSync', 'removeStorageSync', 'getStorageInfoSync'),
      login: token,
      getLaunchOptionsSync: () => ({ query: {}, referrerInfo: {} }),
    }),
  },
  vivo: {
    name: 'qg',
    manifest: 'manifest.json',
    change: calls => ({
      ...without(calls, ...ONLY_WECHAT, 'getFileSystemManager', 'removeStorageSync', 'getStorageInfoSync', 'shareAppMessage'),
      login: token,
      readFile: ({ uri, encoding, success, fail }) => calls.getFileSystemManager().readFile({ filePath: uri, encoding: encoding === 'binary' ? undefined : encoding, success: ({ data }) => success({ text: data }), fail }),
      getStorageSync: ({ key }) => calls.getStorageSync(key),
      setStorageSync: ({ key, value }) => calls.setStorageSync(key, value),
      deleteStorageSync: ({ key }) => calls.removeStorageSync(key),
      loadFont: (name, path) => void calls.loadFont(path),
      getLaunchOptionsSync: () => ({ query: {}, referrerInfo: {} }),
    }),
  },
  xiaomi: {
    name: 'qg',
    manifest: 'manifest.json',
    globals: ['localStorage'],
    change: calls => ({
      ...without(calls, ...ONLY_WECHAT, 'login', 'shareAppMessage', 'getStorageSync', 'setStorageSync', 'removeStorageSync', 'getStorageInfoSync'),
      getLaunchOptionsSync: () => undefined,
    }),
  },
};
