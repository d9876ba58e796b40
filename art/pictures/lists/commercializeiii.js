// Home, results, rewards, the crystal game and goods.
const each = (names, make) => Object.fromEntries(names.map(entry => [`${entry[0]}.png`, make(...entry.slice(1))]));

const homeButtons = each(
  [
    ['home_treasure_chest', 'brew', '秘宝'],
    ['home_trtujian', 'book', '图鉴'],
    ['home_career_tasks', 'task', '任务'],
    ['home_knapsack', 'bag', '背包'],
    ['home_fanpai', 'divine', '占卜'],
    ['home_amusement_park', 'park', '乐园'],
  ],
  (icon, label) => ({ w: 100, h: 104, use: 'feature', icon, label, size: 21 }),
);

const goods = each(
  [
    ['home_money_1_1', 'coin'],
    ['home_money_2_1', 'crystal'],
    ['home_money_3_1', 'cloth'],
    ['home_money_4_1', 'butterfly'],
    ['festival_11', 'feastCandle'],
    ['festival_12', 'sweet'],
    ['festival_13', 'dumplings'],
    ['festival_14', 'cinnabar'],
    ['boss_pass_check', 'pass'],
    ['rename_card', 'nameCard'],
    ['star_chip', 'starDust'],
    ['gift_800', 'gift', 'slate'],
    ['gift_801', 'gift', 'glass'],
    ['gift_802', 'gift', 'wax'],
    ['gift_901001', 'gift', 'bone'],
    ['gift_901002', 'gift', 'candle'],
    ['gift_901003', 'gift', 'dream'],
    ['gift_901004', 'gift', 'cloth'],
  ],
  (icon, kind) => ({ w: 128, h: 128, use: 'solo', icon, kind }),
);

const columns = each(
  [
    ['settlement_layer_character', '角色', 80],
    ['settlement_nickname', '昵称', 80],
    ['settlement_score', '得分', 80],
    ['settlement_achieve', '成就', 80],
    ['select_role_skill_2', '技能', 66],
    ['select_role_cooling', '冷却', 66],
  ],
  (text, w) => ({ w, h: 34, use: 'label', text, tone: 'quiet' }),
);

const buttons = each(
  [
    ['Quillmarsh_button_5', 139, 60, 'second'],
    ['impact_button_2', 168, 58, 'second', '退出'],
    ['settlement_determine', 250, 74, 'primary', '继续'],
    ['obtain_button_2', 236, 72, 'second', '收下'],
    ['obtain_button_4', 260, 72, 'primary', '双倍金币', true],
    ['change_head_button_1', 171, 45, 'primary', '使用'],
    ['change_head_button_2', 171, 45, 'off', '使用'],
    ['daily_button_1', 140, 52, 'off', '已领取'],
    ['daily_button_2', 140, 52, 'primary', '领取'],
    ['daily_button_3', 140, 52, 'second', '前往'],
    ['money_button', 216, 64, 'primary', '提取'],
    ['reward_sure', 236, 72, 'primary', '收下'],
    ['divine_start', 270, 78, 'primary', '开始占卜'],
    ['use_item_sure', 216, 62, 'primary', '使用'],
    ['use_item_video', 216, 62, 'second', '看视频', true],
  ],
  (w, h, kind, text, video) => ({ w, h, use: 'button', kind, text, video }),
);

const flowers = each(
  [['achieve_tasks_flowe_bud_1', 0], ['achieve_tasks_flowe_bud_4', 1], ['achieve_tasks_flowe_2', 2], ['achieve_tasks_flowe_1', 3]],
  stage => ({ w: 130, h: 130, use: 'solo', icon: 'flower', kind: stage }),
);

export default {
  'settlement_bg.jpg': { w: 1800, h: 750, use: 'painting', render: 'resultHall' },
  'obtain_bg.jpg': { w: 1800, h: 750, use: 'painting', render: 'treasury' },
  ...homeButtons,
  ...goods,
  ...columns,
  ...buttons,
  ...flowers,

  // home
  'home_sign_in.png': { w: 78, h: 81, use: 'feature', icon: 'sign', label: '签到', size: 16.5 },
  'home_contact_customer_service.png': { w: 76, h: 82, use: 'feature', icon: 'letter', label: '客服', size: 16 },
  'home_chasing.png': { w: 124, h: 124, use: 'emblem' },
  'home_head_floor.png': { w: 300, h: 104, use: 'headbox' },
  'home_head_floor_1.png': { w: 42, h: 42, use: 'seal' },
  'home_icon_floor_left.png': { w: 130, h: 480, use: 'fade', stops: [[0, 'rgba(10,12,24,1)'], [0.6, 'rgba(10,12,24,.7)'], [1, 'rgba(10,12,24,0)']] },
  'home_coin_floor.png': { w: 163, h: 35, use: 'counter' },
  'home_money_2.png': { w: 128, h: 128, use: 'solo', icon: 'coinPile' },
  'boss_pass_check_2.png': { w: 150, h: 225, use: 'passSlip' },
  'obtain_jindu_1.png': { w: 100, h: 6, use: 'bar', fill: true, mat: 'candle' },
  'obtain_jindu_2.png': { w: 106, h: 12, use: 'bar' },
  'sign_in_red.png': { w: 30, h: 30, use: 'redpoint' },

  // positions of the catalogue; the attributes panel has its own, smaller copies
  ...each([['qianzhi', 'hook'], ['kangya', 'shield'], ['zhencha', 'lens'], ['jiuyuan', 'aidCase'], ['fuzhu', 'sun']].map(([name, icon]) => [`${name}_1`, icon]), icon => ({ w: 60, h: 60, use: 'stateMark', icon })),

  // the crystal game
  'impact_floor_1.png': { w: 496, h: 496, use: 'qteOuter' },
  'impact_floor_3.png': { w: 400, h: 400, use: 'qteRing' },
  'impact_button.png': { w: 176, h: 176, use: 'action', icon: 'crystal', glass: 'wax' },
  'impact_jindu_1.png': { w: 550, h: 22, use: 'bar' },
  'impact_wenan.png': { w: 620, h: 62, use: 'wording', text: '指针进入缺口时，按下水晶按钮' },
  'time.png': { w: 80, h: 80, use: 'dark' },
  'Quillmarsh_gou.png': { w: 27, h: 27, use: 'tick' },

  // results and rewards
  'settlement_head.png': { w: 437, h: 100, use: 'banner', text: '今夜的结局' },
  'settlement_floor_1.png': { w: 760, h: 520, use: 'panel' },
  'settlement_floor_2.png': { w: 700, h: 82, use: 'ownRow' },
  'settlement_floor_3.png': { w: 700, h: 82, use: 'ownRow', mat: 'wax' },
  'settlement_floor_4.png': { w: 92, h: 36, use: 'tag', mat: 'slate' },
  'settlement_floor_5.png': { w: 92, h: 36, use: 'tag', mat: 'bog' },
  'settlement_wo.png': { w: 44, h: 34, use: 'tag', text: '我', mat: 'glass' },
  'settlement_wo_2.png': { w: 44, h: 34, use: 'tag', text: '我', mat: 'wax' },
  'settlement_di.png': { w: 44, h: 34, use: 'tag', text: '敌', mat: 'wax' },
  'settlement_mvp.png': { w: 76, h: 34, use: 'tag', text: 'MVP', mat: 'candle' },
  'obtain_head.png': { w: 760, h: 150, use: 'crest', text: '获得奖励' },
  'reward_band.png': { w: 1000, h: 330, use: 'band' },
  'reward_heading.png': { w: 760, h: 150, use: 'crest', text: '恭喜获得' },
  'reward_item_floor.png': { w: 146, h: 146, use: 'cell', on: true },
  'new_role_heading.png': { w: 760, h: 150, use: 'crest', text: '新的伙伴' },

  // choosing roles
  'select_xinxi_zhe.png': { w: 1800, h: 750, use: 'fade', stops: [[0, 'rgba(8,9,20,.9)'], [0.35, 'rgba(8,9,20,.62)'], [0.62, 'rgba(8,9,20,.2)'], [1, 'rgba(8,9,20,.74)']] },
  'select_head_3.png': { w: 420, h: 90, use: 'title', text: '选择你的角色' },
  'role_coin_floor.png': { w: 150, h: 40, use: 'counter' },
  'role_name_floor.png': { w: 532, h: 65, use: 'toast' },
  'role_access.png': { w: 220, h: 44, use: 'section', text: '获取途径' },
  'role_access_floor.png': { w: 425, h: 35, use: 'counter' },
  'role_exemption.png': { w: 76, h: 76, use: 'cornerTag' },
  'pick_head_floor_6.png': { w: 419, h: 125, use: 'panel', small: true },

  // the head picker
  'change_head_floor.png': { w: 940, h: 540, use: 'panel' },
  'ty_close.png': { w: 60, h: 60, use: 'seal', mark: 'cross' },
  'head_floor_jindu.png': { w: 170, h: 170, use: 'hpRing', colour: 'candle' },
  'head_floor_1.png': { w: 54, h: 54, use: 'seal' },

  // fortune telling
  'divine_welcome.png': { w: 620, h: 74, use: 'wording', text: '欢迎来到星座占卜屋，今晚的星星很亮' },
  'divine_odds.png': { w: 150, h: 46, use: 'notice', text: '概率公示', size: 19 },
  'divine_rule_1.png': { w: 320, h: 190, use: 'cardRow', cards: ['raised', 'back', 'back', 'back'] },
  'divine_rule_2.png': { w: 320, h: 190, use: 'cardRow', cards: ['face', 'face', 'face', 'devil'] },
  'divine_rule_3.png': { w: 320, h: 190, use: 'cardRow', cards: ['gold', 'gold', 'gold', 'gold'] },
  'ty_shipin_4.png': { w: 44, h: 36, use: 'videoMark' },
  'zb_hdjl_.png': { w: 220, h: 40, use: 'section', text: '已获奖励' },
  'zb_emo.png': { w: 330, h: 430, use: 'burst' },
  'devil_caption.png': { w: 480, h: 84, use: 'title', text: '小恶魔来捣乱了' },
  'devil.png': { w: 220, h: 240, use: 'still', render: 'imp' },

  // tasks
  'Quillmarsh_qipao.png': { w: 122, h: 58, use: 'bubble' },
  'achieve_tasks_floor_zhe.png': { w: 400, h: 150, use: 'fade', upright: true, stops: [[0, 'rgba(10,12,24,.85)'], [0.3, 'rgba(10,12,24,.1)'], [0.7, 'rgba(10,12,24,.1)'], [1, 'rgba(10,12,24,.85)']] },
  'achieve_tasks_jindu_1.png': { w: 406, h: 215, use: 'vine' },
  'achieve_tasks_jindu_2.png': { w: 406, h: 215, use: 'vine', full: true },
};
