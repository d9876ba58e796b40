import { answer } from './bare.js';

const PLAYER = 'stand-in player';

/** A log-in code, which is different each time for the same player. */
export function newCode() {
  const player = (window.localStorage[PLAYER] ??= `p${Math.random().toString(36).slice(2)}`);
  return `${player}.${Math.random().toString(36).slice(2)}`;
}

/** A video ad that the test ends or closes early by touch. */
function createRewardedVideoAd() {
  const closes = [];
  const loads = [];
  return {
    load: () => Promise.resolve().then(() => loads.forEach(tell => tell())),
    show() {
      const film = Object.assign(window.document.createElement('div'), { id: 'film', innerHTML: '<button name="end">watched</button> <button name="leave">×</button>' });
      film.onclick = ({ target }) => {
        if (!target.name) return;
        film.remove();
        closes.forEach(tell => tell({ isEnded: target.name === 'end' }));
      };
      window.document.body.append(film);
      return Promise.resolve();
    },
    onLoad: tell => loads.push(tell),
    onError() {},
    onClose: tell => closes.push(tell),
  };
}

/** An ad that covers a part of the screen. */
const createAd = kind => ({ adUnitId, style }) => ({
  style: { ...style },
  show: () => Promise.resolve(void (window.host.ads[`${kind} ${adUnitId}`] = true)),
  hide: () => Promise.resolve(void (window.host.ads[`${kind} ${adUnitId}`] = false)),
  onError() {},
  onResize: tell => setTimeout(() => tell({ width: 300, height: 104 })),
  onLoad() {},
});

export const serviceCalls = {
  login: option => setTimeout(() => answer(option, true, { code: newCode(), errMsg: 'login:ok' })),
  shareAppMessage() {},
  vibrateShort() {},
  vibrateLong() {},
  reportEvent: (name, data) => void window.host.events.push({ name, data }),
  getAccountInfoSync: () => ({ miniProgram: { appId: 'wx0', envVersion: 'release', version: '1.2.3' } }),
  createRewardedVideoAd,
  createBannerAd: createAd('banner'),
  createCustomAd: createAd('custom'),
  setClipboardData: option => setTimeout(() => answer(option, true, {})),
};
