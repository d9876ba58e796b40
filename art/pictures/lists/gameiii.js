// The match: its HUD, its props, skills and buffs; the screens before it.
const named = (names, make) => Object.fromEntries(names.map(entry => make(...entry)));

const actions = named(
  [
    ['game_hide_oneself', 'hideout', 130],
    ['game_flee', 'leave', 130],
    ['game_cracking', 'crystal', 128],
    ['game_pickup', 'hand', 130],
    ['game_rescue', 'help', 128],
    ['game_icon_attack', 'claw', 128, 'wax'],
    ['game_icon_call', 'bell', 138, 'wax'],
    ['game_icon_traction', 'hook', 127, 'wax'],
    ['game_icon_transform', 'stitch', 139, 'wax'],
  ],
  (name, icon, h, glass) => [`${name}.png`, { w: Math.min(h, 128), h, use: 'action', icon, glass }],
);

const skills = named(
  [
    [1001, 'robot'], [1002, 'veil'], [1003, 'fist'], [1004, 'calmCandle'], [1005, 'lens'], [1006, 'note'], [1007, 'aidCase'], [1008, 'mortar'],
    [1009, 'gear'], [1010, 'ribbon'], [1011, 'clover'], [1012, 'prayer'], [1013, 'snow'], [1014, 'sun'], [1015, 'vortex'],
    [2001, 'talon'], [2002, 'heartbeat'], [2003, 'cane'], [2004, 'cards'], [2005, 'strings'], [2006, 'umbrella'], [2008, 'gaze'],
  ],
  (id, icon) => [`skill_${id}.png`, { w: 128, h: 128, use: 'action', icon, glass: id > 2000 ? 'wax' : undefined }],
);

const props = named(
  [
    ['i_3001', 'potion'], ['i_3002', 'vial'], ['i_3005', 'flask'], ['i_3006', 'shadowBottle'],
    ['i_2001', 'mask'], ['i_2003', 'watch'], ['i_2004', 'amulet'], ['i_2005', 'dagger'], ['i_2006', 'sightOrb'], ['i_2007', 'mirror'], ['i_2008', 'doll'],
    ['i_1001', 'fireLantern'], ['i_1002', 'waterHorn'], ['i_1003', 'hourglass'], ['i_1004', 'thunderChain'],
    ['orb_101', 'orb', 'water'], ['orb_102', 'orb', 'fire'], ['orb_103', 'orb', 'wind'], ['orb_104', 'orb', 'thunder'],
  ],
  (name, icon, kind) => [`${name}.png`, { w: 128, h: 128, use: 'solo', icon, kind }],
);

const GOOD = true;
const buffs = named(
  [
    ['liuxue', 'drop'], ['xuanyun', 'dizzy'], ['shufu', 'chain'], ['kuilei', 'strings'], ['jiansu', 'snail'], ['sishi', 'gaze'],
    ['i_3001', 'potion', GOOD], ['i_3002', 'vial', GOOD], ['i_3006', 'shadowBottle', GOOD], ['jiasu', 'watch', GOOD], ['yinshen', 'mask', GOOD], ['mianyi', 'amulet', GOOD],
    ['toushi', 'sightOrb', GOOD], ['fuhuo', 'doll', GOOD], ['huanxiang', 'mirror', GOOD], ['i_2003', 'boot', GOOD], ['jiqiren', 'robot', GOOD], ['yinni', 'veil', GOOD],
    ['rexue', 'fist', GOOD], ['chenzhuo', 'calmCandle', GOOD], ['i_2006', 'lens', GOOD], ['gaoyin', 'note', GOOD], ['zhiliao', 'mortar', GOOD], ['jiguan', 'gear', GOOD],
    ['rouren', 'ribbon', GOOD], ['qiangyun', 'clover', GOOD], ['fengdong', 'snow', GOOD],
  ],
  (name, icon, good = false) => [`${name}_buff.jpg`, { w: 50, h: 50, use: 'buff', icon, good }],
);

const badges = named(
  [
    ['shengcun', 'lantern', 'slate', 'glass'], ['jiemi', 'crystal', 'dream', 'dream'], ['jiuyuan', 'help', 'slate', 'glass'], ['qianzhi', 'hook', 'dream', 'dream'],
    ['zhuzai', 'skull', 'wax', 'wax'], ['zhuanhua', 'strings', 'wax', 'wax'], ['jidao', 'claw', 'bog', 'wax'], ['yazhi', 'gaze', 'bog', 'wax'],
  ],
  (name, icon, glass, cloth) => [`${name}_1.png`, { w: 220, h: 220, use: 'badge', icon, glass, cloth }],
);

export default {
  ...actions,
  ...skills,
  ...props,
  ...buffs,
  ...badges,

  // toasts, feed, hints
  'game_conversation_floor.png': { w: 750, h: 94, use: 'toast' },
  'game_tips_floor_2.png': { w: 540, h: 44, use: 'feed' },
  'game_tips_floor_boss.png': { w: 540, h: 44, use: 'feed', mat: 'boss' },
  'game_tips_floor_3.png': { w: 36, h: 36, use: 'solo', icon: 'lantern' },
  'guide_wenan_1.png': { w: 334, h: 38, use: 'wording', text: '在这里拖动，四处看看' },
  'guide_wenan_2.png': { w: 267, h: 38, use: 'wording', text: '拖动摇杆走动' },
  'guide_wenan_7.png': { w: 332, h: 38, use: 'wording', text: '点这里，把它打开' },
  'guide_wenan_8.png': { w: 332, h: 38, use: 'wording', text: '点这里，装上水晶' },
  'game_fight.png': { w: 664, h: 156, use: 'banner', text: '你倒下了', mat: 'wax' },

  // head boxes and the boss
  'game_head_xue.png': { w: 77, h: 72, use: 'hpRing', colour: 'glass' },
  'game_avatar_blood_bar_lv.png': { w: 77, h: 72, use: 'hpRing', colour: 'glass' },
  'game_head_huang.png': { w: 77, h: 72, use: 'hpRing', colour: 'candle' },
  'game_head_xue_hong.png': { w: 77, h: 72, use: 'hpRing', colour: 'wax' },
  'game_head_floor_2.png': { w: 77, h: 72, use: 'hpRing', colour: 'iron' },
  'game_avatar_blood_bar_2_lv.png': { w: 62, h: 62, use: 'hpRing', colour: 'glass' },
  'game_jineng_zhe.png': { w: 66, h: 66, use: 'dark' },
  'game_condition_puppet.png': { w: 62, h: 62, use: 'stateMark', icon: 'strings', colour: '#7a5cc0' },
  'game_condition_flee.png': { w: 62, h: 62, use: 'stateMark', icon: 'free', colour: '#58e6c4' },
  'game_condition_conversely.png': { w: 62, h: 62, use: 'stateMark', icon: 'fallen', colour: '#c8402f' },
  'game_head_floor_1.png': { w: 53, h: 55, use: 'bossFrame' },
  'game_floor_5.png': { w: 25, h: 9, use: 'hate', on: true },
  'game_floor_6.png': { w: 25, h: 9, use: 'hate' },
  'game_sound.png': { w: 68, h: 76, use: 'soundArrow' },
  'game_gemstone_hearing_floor.png': { w: 68, h: 76, use: 'soundArrow', colour: '#ee6a4c' },
  'game_look.png': { w: 51, h: 51, use: 'solo', icon: 'eye' },
  'game_hear.png': { w: 51, h: 51, use: 'solo', icon: 'ear' },

  // crystals
  'game_floor_1.png': { w: 286, h: 73, use: 'hudPanel' },
  'game_floor_4.png': { w: 189, h: 10, use: 'bar' },
  'game_floor_3.png': { w: 185, h: 21, use: 'bar', fill: true },
  'loading_2.png': { w: 48, h: 48, use: 'solo', icon: 'grail' },
  'blue_gem_2.png': { w: 34, h: 34, use: 'solo', icon: 'jewel', kind: 'slate' },
  'red_gem_2.png': { w: 34, h: 34, use: 'solo', icon: 'jewel', kind: 'wax' },
  'yellow_gem_2.png': { w: 34, h: 34, use: 'solo', icon: 'jewel', kind: 'candle' },
  'cyan_gem_2.png': { w: 34, h: 34, use: 'solo', icon: 'jewel', kind: 'glass' },

  // buttons, slots, joystick
  'game_prop_box.png': { w: 108, h: 108, use: 'socket' },
  'game_prop_box_boss.png': { w: 108, h: 108, use: 'socket', mat: 'wax', glass: 'wax' },
  'select_role_prop.png': { w: 85, h: 85, use: 'socket' },
  'game_rocker_floor.png': { w: 228, h: 228, use: 'joyBase' },
  'game_rocker_floor_boss.png': { w: 228, h: 228, use: 'joyBase', colour: '#ee8a6c' },
  'game_rocker_boss.png': { w: 108, h: 108, use: 'socket', mat: 'wax' },
  'game_gallop.png': { w: 77, h: 84, use: 'solo', icon: 'boot', fill: 0.8 },
  'game_stand.png': { w: 77, h: 84, use: 'action', icon: 'stand' },
  'game_squat_down.png': { w: 77, h: 84, use: 'action', icon: 'crouch' },
  'ty_button_ho.png': { w: 177, h: 59, use: 'button' },
  'ty_button_hu.png': { w: 132, h: 38, use: 'button', kind: 'second' },
  'ty_button_la.png': { w: 177, h: 59, use: 'button', kind: 'second' },

  // red edges in case of danger; the middle is stretched
  'game_zhe_hong.png': { w: 420, h: 400, use: 'vignette', colour: '#8e1420', additive: true },
  'game_zhe_qing.png': { w: 420, h: 400, use: 'vignette', colour: '#15637a', additive: true },
  'game_zhe_cheng.png': { w: 420, h: 400, use: 'vignette', colour: '#a8541a', additive: true },
  'black.png': { w: 64, h: 64, use: 'plain', colour: '#000000' },

  // the struggle and the crystal game
  'impact_floor_2.png': { w: 230, h: 96, use: 'quillNeedle' },
  'game_awareness_button.png': { w: 176, h: 176, use: 'action', icon: 'wake', glass: 'wax' },
  'game_awareness_floor.png': { w: 544, h: 52, use: 'bar', fill: true },
  'game_awareness_floor_2.png': { w: 535, h: 39, use: 'bar' },
  'game_awareness_wenzi.png': { w: 420, h: 50, use: 'wording', text: '连点按钮，别失去意识' },

  // the screens before a match
  'home_bg.jpg': { w: 1800, h: 750, use: 'painting', render: 'home' },
  'loading_bg.jpg': { w: 1800, h: 750, use: 'painting', render: 'keyhole' },
  'select_role_bg.jpg': { w: 1800, h: 750, use: 'painting', render: 'stageHall' },
  'dream_bg.jpg': { w: 1800, h: 750, use: 'painting', render: 'garden' },
  'js2_bg.jpg': { w: 1800, h: 750, use: 'painting', render: 'resultHall' },
  'loading_4.png': { w: 976, h: 491, use: 'framedPainting', render: 'mapCastle' },
  'loading_4_1.png': { w: 976, h: 491, use: 'framedPainting', render: 'mapForest' },
  '4_1.png': { w: 300, h: 150, use: 'framedPainting', render: 'mapCastle' },
  'loading_1.png': { w: 1005, h: 17, use: 'bar', alone: false },
  'loading_3.png': { w: 1005, h: 17, use: 'bar', fill: true, alone: false },
  'loading_5.png': { w: 58, h: 58, use: 'solo', icon: 'lantern' },
  'dream_close.png': { w: 84, h: 84, use: 'back' },
  'dream_button.png': { w: 250, h: 76, use: 'button', text: '出发' },
  'dream_arrow.png': { w: 64, h: 84, use: 'arrow' },
  'select_role_close.png': { w: 84, h: 84, use: 'back' },
  'select_role_name_floor.png': { w: 303, h: 544, use: 'panel' },
  'select_role_name_floor_1.png': { w: 46, h: 245, use: 'uprightPlate' },
  'select_role_shop_floor_2.png': { w: 269, h: 104, use: 'row' },
  'select_role_shop_floor_2_1.png': { w: 40, h: 24, use: 'tag', mat: 'bog' },
  'select_role_skin_floor_2.png': { w: 117, h: 161, use: 'cell', empty: true },
  'select_role_sp.png': { w: 34, h: 28, use: 'videoMark' },
  'select_role_prop_plus.png': { w: 44, h: 44, use: 'plusSign' },
  'select_role_head_floor_1.png': { w: 110, h: 110, use: 'headFrame', plain: true },
  'select_role_head_floor_2.png': { w: 110, h: 110, use: 'headFrame', on: true },
  'select_role_head_floor_1boss.png': { w: 110, h: 110, use: 'headFrame', boss: true, plain: true },
  'select_role_head_floor_2boss.png': { w: 110, h: 110, use: 'headFrame', boss: true, on: true },
  'select_role_head_floor_2_1.png': { w: 118, h: 38, use: 'tag', mat: 'slate' },
  'angle_selection_head_floor_3.png': { w: 110, h: 110, use: 'headFrame', plain: true },
  'angle_selection_lock.png': { w: 44, h: 50, use: 'lock' },
  'angle_yingzi.png': { w: 240, h: 80, use: 'blobShadow' },
  'role_attribute_floor_1.png': { w: 154, h: 144, use: 'radar' },

  // an older version of the result screen
  'js2_head.png': { w: 620, h: 140, use: 'banner', text: '对局结束' },
  'js2_floor.png': { w: 310, h: 390, use: 'panel' },
};
