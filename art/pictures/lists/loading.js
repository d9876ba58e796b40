// Pictures that are shown before anything else is loaded.
export default {
  'kaipin.png': { w: 1800, h: 750, use: 'splash' },
  'logo_purple_bg.jpg': { w: 1800, h: 750, use: 'painting', render: 'title' },
  'logo_logo.png': { w: 932, h: 330, use: 'gameLogo', subtitle: '羽沼庄园·午夜捉迷藏' },
  'logo_jindu_2.png': { w: 1050, h: 4, use: 'hairTrack', alone: false },
  'logo_jindu_1.png': { w: 480, h: 142, use: 'wispTrail' },
  'logo_button.png': { w: 320, h: 88, use: 'button', text: '推门而入' },
  'logo_button_2.png': { w: 320, h: 88, use: 'button', text: '初入庄园' },
  '16+.png': { w: 250, h: 319, use: 'age' },
  'notice_close.png': { w: 60, h: 60, use: 'seal', mark: 'cross' },
  'home_rivacy_agreement_2.png': { w: 140, h: 50, use: 'notice', text: '用户协议', size: 22 },
};
