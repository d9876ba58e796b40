const HEAD = 'host:';
const MOST = 2 ** 20;

/** Values by key, a megabyte each. */
export const storageCalls = {
  getStorageSync: key => JSON.parse(window.localStorage.getItem(HEAD + key) ?? '""'),
  setStorageSync(key, value) {
    const text = JSON.stringify(value);
    if (text.length > MOST) throw new Error('setStorageSync:fail entry size limit reached');
    window.localStorage.setItem(HEAD + key, text);
  },
  removeStorageSync: key => window.localStorage.removeItem(HEAD + key),
  getStorageInfoSync: () => ({ keys: Object.keys(window.localStorage).filter(key => key.startsWith(HEAD)).map(key => key.slice(HEAD.length)) }),
};
