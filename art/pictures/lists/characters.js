// Heads, portraits and cards of all figures, made from renders of the game's models.
const HIDERS = {
  1001: ['乐瑶', '#d08a3c', '#3a2030', 2],
  1002: ['崔哲永', '#5f7fb8', '#1a2140', 2],
  1003: ['阿武', '#c46a50', '#2a1620', 2],
  1004: ['林澈', '#86a874', '#1c2a2c', 2],
  1005: ['罗文', '#b5935a', '#2a2020', 2],
  1006: ['凡妮莎', '#c07a96', '#2a1a3a'],
  1007: ['苏菲', '#c9c4ba', '#3a2030'],
  1008: ['艾琳', '#6fb89c', '#14302e'],
  1009: ['伊万', '#b8794a', '#2a1a18'],
  1010: ['汉娜', '#a08ac8', '#241a40'],
  1011: ['墨菲斯', '#5a9472', '#122a24'],
  1012: ['温琳莎', '#d2bd8c', '#3a2c28'],
  1013: ['珍妮', '#8cbcd8', '#16284a'],
  1014: ['莉莉安', '#d86a50', '#34141c'],
  1015: ['奥莉薇娅', '#dc8ca4', '#361c34'],
};
const HUNTERS = {
  2001: ['夏雷尔·德莱科特', '#b8402f'],
  2002: ['薇拉', '#5a6ea8'],
  2003: ['柯罗', '#b0682c'],
  2004: ['杰洛', '#4a7a4e'],
  2005: ['梅朵', '#a04a6a'],
  2006: ['绯雨', '#a8202c'],
  2007: [undefined, '#4a4a8a'],
  2008: ['奥库', '#6a4a9a'],
  2009: [undefined, '#6a7a3a'],
  2010: [undefined, '#8a6a3a'],
  2011: [undefined, '#4a8a94'],
};
const SERVANTS = [3001, 3002, 3003, 3004, 3005, 3006, 3008];
const CHIP_PORTRAITS = [1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008, 1009, 1010, 1011, 1012];

const skins = [
  ...Object.entries(HIDERS).flatMap(([id, [name, light, dark, count = 1]]) =>
    Array.from({ length: count }, (_, i) => ({ id, number: i + 1, name, ground: [light, dark], model: `r_${id}_${i + 1}` })),
  ),
  ...Object.entries(HUNTERS).map(([id, [name, light]]) => ({ id, number: 1, name, ground: [light, '#1c0a14'], model: `r_${id}_1`, hunts: true })),
];
const head = ({ model, ground }, size) => ({ w: size, h: size, use: 'portrait', render: `bust_${model}`, ground });
const figure = ({ model, ground, hunts }, w, h, use) => ({ w, h, use, render: `figure_${model}`, ground, hunts });
/** The hunter of the next match: a large picture next to the hiders' heads. */
const wanted = ({ model }) => ({ w: 321, h: 436, use: 'painting', render: `wanted_${model}` });
const servants = size => Object.fromEntries(SERVANTS.map(id => [`r_${id}.png`, head({ model: `r_${id}_1`, ground: ['#7a4a5a', '#1c0a14'] }, size)]));
const headFile = ({ id, number }) => (number === 1 ? `r_${id}.png` : `r_${id}_${number}.png`);

export const headIconiii = {
  ...Object.fromEntries(
    skins.flatMap(skin => [
      [headFile(skin), head(skin, 256)],
      [`js_${skin.id}_${skin.number}.png`, head(skin, 128)],
      [`rus_${skin.id}0${skin.number + 1}.jpg`, { ...head(skin, 128), use: 'card' }],
      [`pp_${skin.id}_${skin.number}.png`, skin.hunts ? wanted(skin) : head(skin, 145)],
      ...(skin.hunts ? [[`r_${skin.id}_check.png`, head(skin, 128)]] : []),
    ]),
  ),
  ...servants(256),
  'r_4001.png': head({ model: 'r_4001', ground: ['#5a7a8a', '#14202c'] }, 256),
};

export const skinIconiii = {
  'card_golden.png': { w: 262, h: 434, use: 'cardFrame', mat: 'gilt', glass: 'candle' },
  'card_blue.png': { w: 236, h: 434, use: 'cardFrame', mat: 'brass', glass: 'slate' },
  'card_red.png': { w: 236, h: 434, use: 'cardFrame', mat: 'brass', glass: 'wax' },
  ...Object.fromEntries(skins.map(skin => [`pf_${skin.id}_${skin.number}.png`, figure(skin, 117, 161, 'skinCell')])),
  ...Object.fromEntries(skins.filter(skin => skin.hunts).map(skin => [headFile(skin), head(skin, 128)])), // the result screens look for hunters here
  ...servants(128),
  ...Object.fromEntries(
    skins
      .filter(skin => skin.number === 1 && skin.name)
      .flatMap(skin => [
        [`card_${skin.id}_1.png`, figure(skin, 206, 376, 'kneeLength')],
        [`name_${skin.id}_y.png`, { w: 196, h: 48, use: 'namePlate', text: skin.name }],
        [`name_${skin.id}_r.png`, { w: 196, h: 48, use: 'namePlate', text: skin.name, owned: true }],
      ]),
  ),
  ...Object.fromEntries(CHIP_PORTRAITS.map(id => [`xz_${id}.png`, figure(skins.find(skin => Number(skin.id) === id), 170, 214, 'poster')])),
};

export const pieces = Object.fromEntries(skins.map(skin => [`sp_${skin.id}_${skin.number}.png`, { ...head(skin, 128), use: 'chip' }]));
