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

/** Sizes in points. The host doesn't let the game choose the height. */
const AD_SIZES = { banner: [300, 104], custom: [60, 104] };

/** An ad that covers a part of the screen, and takes all touches there. */
const createAd = kind => ({ adUnitId, style }) => {
  const [width, height] = AD_SIZES[kind];
  const box = Object.assign(window.document.createElement('div'), { className: 'ad', textContent: adUnitId, hidden: true });
  const place = (side, points) => void (box.style[side] = `${points}px`);
  Object.entries({ ...style, width, height }).forEach(([side, points]) => place(side, points));
  window.document.body.append(box);
  const setVisible = isVisible => Promise.resolve(void (box.hidden = !isVisible));
  return {
    style: { set left(points) { place('left', points); }, set top(points) { place('top', points); } },
    show: () => setVisible(true),
    hide: () => setVisible(false),
    onError() {},
    onResize: tell => setTimeout(() => tell({ width, height })),
    onLoad() {},
  };
};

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
