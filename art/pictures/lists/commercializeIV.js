// Popups, catalogue, fortune telling, brewing, backpack, sign-in and tasks.
const each = (names, make) => Object.fromEntries(names.map(entry => [`${entry[0]}.png`, make(...entry.slice(1))]));
const backdrop = render => ({ w: 1800, h: 750, use: 'painting', render });

const popupTitles = each(
  [
    ['hide_oneself_head_1', '躲藏成功', 56],
    ['grail_head_1', '水晶亮了', 56],
    ['transform_head_1', '转化成功', 56],
    ['hit_head_1', '攻击命中', 56],
    ['down_head_1', '击倒目标', 56],
    ['add_desktop_head_1', '添加桌面'],
    ['collect_head_1', '添加收藏'],
    ['popup_shilin', '适龄提示'],
    ['tishi_head', '提示'],
    ['nickname_head', '改名'],
    ['leave_head_1', '离开占卜'],
    ['panacea_head_1', '灵药概率'],
    ['probability_head_1', '圣物概率'],
    ['artifact_head_1', '神器概率'],
    ['sell_head', '出售'],
  ],
  (text, h = 76) => ({ w: 314, h, use: 'title', text }),
);

const buttons = each(
  [
    ['popup_button', 216, 55, 'primary', '确定'],
    ['notice_button', 216, 62, 'primary', '复制名称'],
    ['dream_button_2', 208, 58, 'second', '试用'],
    ['tishi_button_1', 226, 64, 'second', '直接进入'],
    ['tishi_button_2', 226, 64, 'primary', '选择道具'],
    ['demon_stop', 280, 80, 'primary', '见好就收'],
    ['demon_drive_away', 250, 72, 'danger', '赶走恶魔'],
    ['obtain_button_3', 226, 64, 'danger', '确定离开'],
    ['drug_button_1', 230, 68, 'primary', '酿造灵药'],
    ['shop_box_2', 230, 68, 'primary', '开启圣物'],
    ['shop_artifact_2', 230, 68, 'primary', '唤醒神器'],
    ['warehouse_button_1', 180, 60, 'primary', '使用'],
    ['warehouse_button_2', 180, 60, 'second', '出售'],
    ['sell_button', 226, 64, 'primary', '确定出售'],
    ['task_button_1', 150, 56, 'primary', '领取'],
    ['task_button_3', 150, 56, 'second', '前往'],
    ['task_button_5', 150, 56, 'off', '已领取'],
    ['role_i_button_1', 180, 58, 'off', '已拥有'],
    ['role_i_button_2', 180, 58, 'primary', '兑换'],
  ],
  (w, h, kind, text) => ({ w, h, use: 'button', kind, text }),
);

const backs = each(
  [['role_i_head', '角色图鉴', 330], ['warehouse_head', '背包', 250], ['task_head', '任务', 250], ['divine_home_close'], ['shop_close']],
  (text, w = 84) => ({ w, h: 84, use: 'back', text }),
);

const tabs = each(
  [
    ['task_tab_daily', '每日'],
    ['task_tab_career', '成就'],
    ['task_tab_bounty', '悬赏'],
    ['role_i_tab_hide_oneself', '躲藏者', 136, 72],
    ['role_i_tab_hunt', '追捕者', 142, 72],
  ].flatMap(([name, ...rest]) => [[`${name}_1`, true, ...rest], [`${name}_2`, false, ...rest]]),
  (on, text, w = 150, h = 64) => ({ w, h: on && h === 72 ? 89 : h, use: 'tab', on, text }),
);

const tabLabels = each(
  [['role_i_attribute', '属性'], ['role_i_brief_introduction', '简介'], ['warehouse_all', '全部'], ['warehouse_prop', '道具'], ['warehouse_role', '碎片']].flatMap(([name, text]) => [
    [`${name}_1`, text, 'dark'],
    [`${name}_2`, text, 'quiet'],
  ]),
  (text, tone) => ({ w: 90, h: 38, use: 'label', text, tone }),
);

const sections = each(
  [
    ['role_i_positioning_2', '定位'],
    ['role_i_talent_2', '天赋'],
    ['role_i_access_2', '获取途径'],
    ['role_i_basic_information', '基本资料'],
    ['role_i_background_information', '背景故事'],
    ['warehouse_huoqutujing', '获取途径'],
  ],
  text => ({ w: 300, h: 40, use: 'section', text }),
);

const captions = each(
  [
    ['role_i_age', '年龄'], ['role_i_height', '身高'], ['role_i_birthday', '生日'], ['role_i_blood_type', '血型'], ['role_i_weight', '体重'], ['role_i_constellation', '星座'],
    ['role_i_race', '种族'], ['role_i_attribute', '阵营'], ['role_i_like', '爱好'], ['role_i_gender', '性别'], ['role_i_totem', '原罪'], ['role_i_minion', '爪牙'],
  ],
  text => ({ w: 58, h: 30, use: 'label', text, tone: 'quiet' }),
);

const ways = each(
  [
    ['warehouse_xingzuozhanbu', 'divine', '星座占卜'],
    ['warehouse_zhanqianshiyong', 'boot', '战前试用'],
    ['warehouse_qiandao', 'sign', '新手签到'],
    ['warehouse_richangrenwu', 'task', '日常任务'],
    ['warehouse_duocangyouxi', 'hideout', '躲藏者游戏'],
    ['warehouse_mibaoshangdian', 'brew', '秘宝商城'],
  ],
  (icon, text) => ({ w: 112, h: 112, use: 'way', icon, text }),
);

const starSigns = ['aquarius', 'pisces', 'aries', 'taurus', 'gemini', 'cancer', 'leo', 'virgo', 'libra', 'scorpio', 'sagittarius', 'capricorn'];
const signs = each(
  starSigns.flatMap(sign => [
    [`divine_home_${sign}`, { w: 190, h: 190, use: 'signDisc', icon: sign }],
    [`oil_${sign === 'capricorn' ? 'capricornus' : sign}`, { w: 110, h: 110, use: 'signSeal', icon: sign }],
  ]),
  picture => picture,
);

export default {
  'role_i_bg.jpg': backdrop('catalogue'),
  'role_bg_2.jpg': backdrop('wardrobe'),
  'vs_bg.jpg': backdrop('matching'),
  'draw_card_bg.jpg': backdrop('cardTable'),
  'divine_home_bg.jpg': backdrop('observatory'),
  'shop_bg.jpg': backdrop('brewery'),
  'warehouse_bg.jpg': backdrop('attic'),
  'task_bg.jpg': backdrop('study'),
  ...popupTitles,
  ...buttons,
  ...backs,
  ...tabs,
  ...tabLabels,
  ...sections,
  ...captions,
  ...ways,
  ...signs,

  // popups
  'popup_floor.png': { w: 730, h: 430, use: 'panel' },
  'nickname_floor.png': { w: 400, h: 240, use: 'page' },
  'nickname_floor_2.png': { w: 470, h: 61, use: 'inputFrame' },
  'notice_floor.png': { w: 868, h: 642, use: 'noticeBoard' },
  'notice_floor_2.png': { w: 700, h: 440, use: 'invitation' },
  'notice_close.png': { w: 60, h: 60, use: 'seal', mark: 'cross' },
  'select_role_tips.png': { w: 330, h: 66, use: 'bubble' },
  'demon_space.png': { w: 760, h: 460, use: 'panel' },
  'oil_floor.png': { w: 760, h: 430, use: 'panel' },

  // home
  'home_add_desktop.png': { w: 76, h: 82, use: 'feature', icon: 'phone', label: '桌面', size: 16 },
  'home_official_account.png': { w: 76, h: 82, use: 'feature', icon: 'horn', label: '公众号', size: 16 },
  'home_collect.png': { w: 76, h: 82, use: 'feature', icon: 'starDust', label: '收藏', size: 16 },

  // goods without a row, grades
  'ty_exp.png': { w: 128, h: 128, use: 'solo', icon: 'spark' },
  'ty_renaming_card.png': { w: 320, h: 320, use: 'solo', icon: 'nameCard' },
  ...each([1, 2, 3, 4, 5].map(level => [`mastery_${level}`, level]), level => ({ w: 128, h: 128, use: 'grade', level })),
  ...each([['qianzhi', 'hook'], ['kangya', 'shield'], ['zhencha', 'lens'], ['jiuyuan', 'aidCase'], ['fuzhu', 'sun']].map(([name, icon]) => [`${name}_1`, icon]), icon => ({ w: 60, h: 60, use: 'stateMark', icon })),

  // matching
  'vs_floor_1.png': { w: 190, h: 232, use: 'portraitFrame' },
  'vs_floor_2.png': { w: 190, h: 232, use: 'portraitGround' },
  'vs_floor_3.png': { w: 128, h: 128, use: 'thinRing', width: 8, colour: '#58e6c4' },
  'vs_floor_3_boss.png': { w: 372, h: 500, use: 'portraitFrame', boss: true },

  // catalogue, backpack, head picker
  'warehouse_tab_floor.png': { w: 165, h: 47, use: 'tabPlate', on: true },
  'warehouse_tab_floor_1.png': { w: 165, h: 47, use: 'tabPlate' },
  'role_i_floor.png': { w: 400, h: 470, use: 'panel' },
  'role_i_debris.png': { w: 48, h: 48, use: 'solo', icon: 'shard' },
  'change_head_floor_gai_2.png': { w: 152, h: 152, use: 'cell' },
  'change_head_floor_gai_1.png': { w: 152, h: 152, use: 'selection' },
  'warehouse_floor.png': { w: 121, h: 121, use: 'cell' },
  'warehouse_floor_2.png': { w: 121, h: 121, use: 'cell', empty: true },
  'sell_floor.png': { w: 300, h: 58, use: 'inputFrame' },
  'sell_hreduce.png': { w: 58, h: 58, use: 'seal', mat: 'slate', mark: 'minus' },
  'sell_plus.png': { w: 58, h: 58, use: 'seal', mat: 'slate', mark: 'plus' },

  // fortune telling
  'zb_card_1.png': { w: 242, h: 344, use: 'cardBack', kind: 'gold' },
  'zb_card_1_1.png': { w: 242, h: 344, use: 'cardFace', kind: 'gold' },
  'zb_card_2.png': { w: 242, h: 344, use: 'cardBack' },
  'zb_card_2_1.png': { w: 242, h: 344, use: 'cardFace' },
  'zb_card_3.png': { w: 242, h: 344, use: 'devilCard' },
  'zb_card_3_1.png': { w: 242, h: 344, use: 'devilCard', laughing: true },
  'zb_line.png': { w: 14, h: 430, use: 'trackLine' },
  'zb_guanqia_1.png': { w: 43, h: 43, use: 'seal', mat: 'slate' },
  'zb_guanqia_2.png': { w: 62, h: 62, use: 'headFrame', on: true },
  'zb_hdjl_floor_2.png': { w: 77, h: 77, use: 'cell' },
  'zb_hdjl_drop.png': { w: 18, h: 30, use: 'drip' },
  'zb_hdjl_drop_2.png': { w: 18, h: 74, use: 'drip' },
  'demon_stop_1.png': { w: 250, h: 72, use: 'button', kind: 'danger', text: '赶走恶魔', video: true },

  // brewing
  'shop_panacea_1.png': { w: 220, h: 72, use: 'title', text: '灵药' },
  'shop_box_1.png': { w: 220, h: 72, use: 'title', text: '圣物' },
  'shop_artifact_1.png': { w: 220, h: 72, use: 'title', text: '神器' },
  'ferris_wheel_why.png': { w: 44, h: 44, use: 'seal', mat: 'slate', mark: 'question' },
  'shop_panacea.png': { w: 260, h: 300, use: 'still', render: 'jar' },
  'shop_panacea_3.png': { w: 90, h: 60, use: 'steam' },
  'shop_shadow.png': { w: 300, h: 44, use: 'blobShadow' },
  'shop_box.png': { w: 290, h: 270, use: 'still', render: 'chest' },
  'shop_artifact.png': { w: 240, h: 320, use: 'still', render: 'artifact' },

  // sign-in
  'sign_in_bg.png': { w: 1800, h: 750, use: 'signBoard', title: '七日签到', alone: false },
  'sign_in_floor_1.png': { w: 138, h: 380, use: 'dayTile' },
  'sign_in_floor_2.png': { w: 138, h: 380, use: 'dayTile', on: true },
  'sign_in_floor_3.png': { w: 356, h: 470, use: 'dayTile', big: true, gift: '奥莉薇娅', day: '7' },
  'sign_in_prize.png': { w: 340, h: 478, use: 'still', render: 'whole_r_1015_1' },
  'sign_in_floor_4.png': { w: 138, h: 380, use: 'claimedCover' },
  'sign_in_digit_1.png': { w: 204, h: 48, use: 'digits', text: '123456' },
  'sign_in_digit_2.png': { w: 204, h: 48, use: 'digits', text: '123456', mat: 'gilt' },
  'sign_in_tomorrow_collar.png': { w: 104, h: 40, use: 'tag', text: '明日可领' },
  'sign_in_floor_icon_1.png': { w: 128, h: 128, use: 'solo', icon: 'pass' },
  'sign_in_floor_icon_2.png': { w: 128, h: 128, use: 'solo', icon: 'crystal' },

  // tasks
  'task_reward_floor.png': { w: 339, h: 109, use: 'row' },
  'task_reward_floor_1.png': { w: 648, h: 103, use: 'row' },
  'task_integral_icon.png': { w: 40, h: 40, use: 'solo', icon: 'inkwell' },
  'task_integral_floor.png': { w: 110, h: 110, use: 'headFrame', on: true },
  'task_integral.png': { w: 78, h: 78, use: 'solo', icon: 'inkwell' },
  'task_jindu_1.png': { w: 321, h: 12, use: 'bar', fill: true, mat: 'candle' },
  'task_jindu_2.png': { w: 324, h: 18, use: 'bar' },
  'task_button_4.png': { w: 84, h: 70, use: 'still', render: 'chest' },
};
