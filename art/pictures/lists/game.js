// Light, covers, the countdown, and pictures that several screens share.
const DOOR = { x: 450, y: 297, w: 78, h: 112 }; // the title's door, in its picture at half size
const CRYSTAL = { foot: { x: 556, y: 452 }, flame: { w: 190, h: 300 } }; // the home screen's crystal, in its picture divided by 1.2
const frames = (count, make) => Object.fromEntries(Array.from({ length: count }, (_, i) => make(i, String(i).padStart(2, '0'))));

export default {
  'blank.png': { w: 8, h: 8, use: 'plain', colour: '#000000' },
  'black.png': { w: 128, h: 128, use: 'plain', colour: '#000000' },
  'white.png': { w: 64, h: 64, use: 'plain', colour: '#ffffff' },
  'BlackCut.png': { w: 620, h: 190, use: 'inkStroke' },

  // The lights of the title picture have the same aspect ratio as its background: stretch them to 1800 × 750.
  'main_doorglow_01.png': { w: 900, h: 375, use: 'lights', colour: '#58e6c4', places: [[450, 240, 130, 0.34], [450, 300, 90, 0.25]], additive: true },
  'main_doorglow_02.png': { w: 900, h: 375, use: 'lights', colour: '#8df5da', places: [[460, 250, 44, 0.45], [450, 318, 120, 0.24]], additive: true },
  'main_bg_chuanghuguang.jpg.png': {
    w: 900, h: 375, use: 'lights', colour: '#ffb04e', additive: true,
    places: [[725, 117, 88, 0.75], [354, 240, 44, 0.5], [546, 240, 44, 0.5]],
  },
  ...frames(30, (frame, number) => [`main_door_${number}.png`, { w: 900, h: 375, use: 'doorLight', colour: '#58e6c4', door: DOOR, frame, count: 30, additive: true }]),

  // The home screen: two versions of its background, and the crystal's light between them.
  'home_main_01.jpg': { w: 1334, h: 750, use: 'middle', render: 'home' },
  'home_main_02.jpg': { w: 1334, h: 750, use: 'middle', render: 'homeAwake' },
  'crystal_glow.png': { w: 667, h: 375, use: 'lights', colour: '#58e6c4', places: [[334, 195, 130, 0.75], [334, 270, 150, 0.25]], additive: true },
  ...frames(30, (frame, number) => [`crystal_gd_${number}.png`, { w: 1112, h: 625, use: 'crystalFlame', colour: '#58e6c4', ...CRYSTAL, frame, count: 30, additive: true, alone: false }]),
  'home_chasing_mode.png': { w: 326, h: 90, use: 'mode', mat: 'wax', icon: 'skull', text: '追捕模式' },
  'home_turtle_mode.png': { w: 326, h: 90, use: 'mode', flip: true, mat: 'glass', icon: 'lantern', text: '躲藏模式' },
  'home_privacy_policy.png': { w: 84, h: 30, use: 'notice', text: '隐私政策' },

  // hints and the start of a match
  'guide_light_spot.png': { w: 52, h: 52, use: 'halo', colour: '#ffd977', core: 0.6, strength: 1.2, additive: true },
  'guide_arrow.png': { w: 475, h: 71, use: 'penArrow' },
  'guide_arrow_2.png': { w: 73, h: 54, use: 'penArrow', ends: 'left' },
  'ShouZhi.png': { w: 84, h: 92, use: 'finger' },
  'game_frame.png': { w: 582, h: 94, use: 'hintFrame' },
  'skip_1.png': { w: 240, h: 76, use: 'button', kind: 'second', text: '跳过' },
  ...Object.fromEntries(['1', '2', '3', '4', '5'].map(digit => [`${digit}.png`, { w: 170, h: 210, use: 'shout', text: digit, serif: true }])),
  'game_start.png': { w: 420, h: 170, use: 'shout', text: '开始' },
  'game_zhehao.png': { w: 178, h: 178, use: 'dark' },
  'game_prohibit.png': { w: 38, h: 38, use: 'forbidden' },
  'continue_the_game_1.png': { w: 254, h: 75, use: 'button', kind: 'danger', text: '继续游戏' },
  'angle_selection_x.png': { w: 38, h: 38, use: 'seal', mark: 'cross' },
  'pick_in_use.png': { w: 74, h: 28, use: 'tag', text: '携带中', mat: 'glass' },
  'ty_shipin.png': { w: 44, h: 36, use: 'videoMark' },

  // the crystal game
  'impact_floor_4.png': { w: 400, h: 400, use: 'qteRing', hot: true },
  ...Object.fromEntries(
    [1, 2, 3].flatMap(count => [
      [`impact_perfect_${count}.png`, { w: 260, h: 90, use: 'streak', text: '完美', n: count }],
      [`impact_fail_${count}.png`, { w: 260, h: 90, use: 'streak', text: '失手', n: count, mat: 'iron' }],
    ]),
  ),

  // bursts of light
  'Ring_01.png': { w: 256, h: 256, use: 'lightRing', colour: '#ffd977', radius: 0.8, width: 0.045, torn: 0.1, additive: true },
  'Ring_02.png': { w: 128, h: 128, use: 'lightRing', colour: '#b08cff', radius: 0.74, width: 0.08, additive: true },
  'glow_yellow.png': { w: 128, h: 128, use: 'halo', colour: '#ffb43c', additive: true },
  'glow_red.png': { w: 128, h: 128, use: 'halo', colour: '#ff5a3c', additive: true },
  'glow_02.png': { w: 256, h: 96, use: 'halo', colour: '#fff0b8', core: 0.9, power: 3, additive: true },
  'glow_04.png': { w: 256, h: 320, use: 'halo', colour: '#cdb4ff', core: 0.4, power: 1.7, additive: true },
  'shop_panacea_glow.png': { w: 150, h: 170, use: 'halo', colour: '#58e6c4', core: 0.3, additive: true },
  'shop_box_beam.png': { w: 260, h: 190, use: 'beam', colour: '#ffd98a', foot: 0.62, additive: true },
  'shop_box_radiate.png': { w: 256, h: 256, use: 'rays', colour: '#ffd977', additive: true },
  'Spark_004.png': { w: 256, h: 64, use: 'halo', colour: '#ffe9a0', core: 1.4, power: 2.6, additive: true },
  'zbjm_rewardt_card_jl_4.png': { w: 280, h: 380, use: 'edgeLight', colour: '#ffd977', additive: true },
  'wenli_02.png': { w: 256, h: 256, use: 'driftingLight', colour: '#b08cff', additive: true },
  'skill4_bg_mask.png': { w: 356, h: 470, use: 'tileMask' },
  'sign_in_floor_3_glow.png': { w: 356, h: 470, use: 'edgeLight', colour: '#b08cff', inset: 11, additive: true },
};
