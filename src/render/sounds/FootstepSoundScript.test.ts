import { expect, it, vi } from 'vitest';
import { freshEngine, pass } from '../../engine/testing.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { at, BareMatch, loadTables } from '../../world/testing.ts';
import { FootstepSoundScript } from './FootstepSoundScript.ts';

it('a player who was turned into a puppet hears the steps near the puppet', async () => {
  freshEngine();
  await loadTables();
  const heard = vi.spyOn(SoundMgr.instance, 'playSoundByName').mockReturnValue(undefined);
  const match = new BareMatch();
  match.addPlayer();
  const boss = match.add(2001, { position: at(0, 0, 50) });
  const feet = boss.sp.addComponent(FootstepSoundScript);
  feet.bind(boss, () => match.followed, true);
  feet.step();
  expect(heard).not.toHaveBeenCalled();
  match.playersPuppet = match.add(1002, { position: at(0, 0, 48) });
  await pass(200);
  feet.step();
  expect(heard).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^hunterFootstep[1-9]$/));
});
