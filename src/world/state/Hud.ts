/** The HUD of the running match, as figures, skills and AI call it. `GameViewMgr` is it; add what else they need. */
export interface Hud {
  /** How much more a crystal holds now, and how much that is, of 1000. */
  setCrystalPro(delta: number, fill: number): void;
  showSneakBtn(isShown: boolean): void;
  /** Somebody sees or hears the player. */
  showRoleIndicationTip(isSeen: boolean, isHeard: boolean): void;
  /** The player struggles against a conversion. */
  showStrugleView(isShown: boolean): void;
  /** Seconds of a summoned minion: in all, and gone. */
  showMonsterSurvivalTime(total: number, gone: number): void;
  /** For developers; kind 1 is a robot's time. */
  showSkillDebug(isShown: boolean, kind: number, ...values: number[]): void;
}
