import { pictures } from '../engine/assets/pictures.ts';
import { freshEngine, pass } from '../engine/testing.ts';
import { stage } from '../engine/stage/stage.ts';
import type { Node2D } from '../engine/ui/Node2D.ts';
import { UIEvent } from '../engine/ui/UIEvent.ts';
import { UserData } from '../services/UserData.ts';
import { changePlatform } from '../shell/platform/platform.ts';

const SHINE_MS = 1050;

// Nothing is drawn in these tests, so pictures needn't load.
pictures.use = () => {};

/** Starts a fresh engine with a new player who owns nothing. */
export function freshPlayer(): UserData {
  freshEngine(7);
  changePlatform({});
  stage.setDisplay(1334, 750);
  const user = UserData.instance;
  for (const id of Object.keys(user.props)) user.reduceProp(id, Infinity);
  const nothing = { gold: 0, diamond: 0, collectMoney: 0, dailyTaskExp: 0, playerLevel: 0 };
  const nobody = { roleSkins: [], monsterSkins: [], dailyTaksExpRw: [], LevelTaskRw: [], LevelTaskVideoRw: [], moneyReceivePhase: [] };
  return Object.assign(user, nothing, nobody, { isnoviciate: false, canSign: true, firstEmo: true, firstZhanbu: true });
}

/**
 * Presses a button made with `bindShine` and waits for its action. Without pictures the button has no size, so it can't
 * be hit by a tap.
 */
export async function press(button: Node2D): Promise<void> {
  button.event(UIEvent.DOWN);
  await pass(SHINE_MS);
}
