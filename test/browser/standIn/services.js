import { answer } from './bare.js';

const PLAYER = 'stand-in player';

/** The same player has another code each time. */
export function newCode() {
  const player = (window.localStorage[PLAYER] ??= `p${Math.random().toString(36).slice(2)}`);
  return `${player}.${Math.random().toString(36).slice(2)}`;
}

/** A film that a finger ends or leaves. */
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

/** An advertisement that covers a place. */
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
