/** The buttons from the title into a hider's match, and the screens to which they lead. */
export const WAY_IN = [
  { button: 'btn_enter', screen: 'IndexView' },
  { button: 'humanPattern_btn', screen: 'SelMapView' },
  { button: 'sure_btn', screen: 'SelRoleView' },
  { button: 'start_btn', screen: 'GameView' },
] as const;
