// The backgrounds of the legal texts.
export default {
  'popup_full_bright_emui.9.png': { w: 120, h: 120, use: 'sheet' },
  'close_web.png': { w: 44, h: 44, use: 'plainCross' },
};
