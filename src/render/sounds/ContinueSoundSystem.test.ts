import { afterEach, expect, it, vi } from 'vitest';
import { loader } from '../../engine/assets/Loader.ts';
import { globals } from '../../engine/host/page.ts';
import { freshEngine } from '../../engine/testing.ts';
import { changePlatform } from '../../shell/platform/platform.ts';
import { PlatformType } from '../../shell/platform/PlatformType.ts';
import type { BaseRoleEntity } from '../../world/entity/BaseRoleEntity.ts';
import { ContinueSoundSystem } from './ContinueSoundSystem.ts';

afterEach(() => {
  delete globals['wx'];
  changePlatform(undefined);
  vi.restoreAllMocks();
});

it("WeChat's own player gets the file name with its hash", () => {
  freshEngine();
  const audio = { play: vi.fn(), destroy: vi.fn() };
  globals['wx'] = { createInnerAudioContext: () => audio };
  changePlatform({ platType: PlatformType.Wechat });
  vi.spyOn(loader, 'formatUrl').mockImplementation(url => url.replace('.mp3', '-1a2b.mp3'));
  const steps = new ContinueSoundSystem({} as BaseRoleEntity);
  steps.addSound('footstepSound', ['puppetSteps1'], 4000, true);
  expect(audio).toMatchObject({ src: 'soundsP2/puppetSteps1-1a2b.mp3' });
  steps.clearAll();
  expect(audio.destroy).toHaveBeenCalled();
});
