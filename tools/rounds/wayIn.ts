/** What is tapped from the title into a match as a hider, and which screen it leads to. */
export const WAY_IN = [
  { button: 'btn_enter', screen: 'IndexView' },
  { button: 'humanPattern_btn', screen: 'SelMapView' },
  { button: 'sure_btn', screen: 'SelRoleView' },
  { button: 'start_btn', screen: 'GameView' },
] as const;
