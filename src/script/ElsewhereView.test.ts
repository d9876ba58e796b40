import { expect, it, vi } from 'vitest';
import { pictures } from '../engine/assets/pictures.ts';
import { freshEngine } from '../engine/testing.ts';
import { leaveTab } from './ElsewhereView.ts';

it('the message has its button, even if the tab was left before the game knew its pictures', async () => {
  freshEngine();
  await leaveTab();
  await vi.waitFor(() => expect(pictures.find('commercializeIV/popup_button.png')?.width).toBeGreaterThan(200));
});
