/** The hosts that the game runs in. */
export const PlatformType = {
  None: 1001,
  Wechat: 2001,
  QQ: 3001,
  Oppo: 4001,
  Vivo: 5001,
  Toutiao: 6001,
  Xiaomi: 7001,
  AndroidVivo: 8001,
  Androidxiaomi: 9001,
} as const;

export type PlatformKey = keyof typeof PlatformType;

/** A flag for each host: "is" and its key, such as `isWechat`. */
export type PlatformFlags = { [K in PlatformKey as `is${K}`]: boolean };
