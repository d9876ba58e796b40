export enum GamePhase {
  none,
  InGame,
  end,
}
