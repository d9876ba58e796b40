import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { globals } from '../engine/host/page.ts';
import { storage } from '../engine/host/storage.ts';
import { changePlatform } from '../shell/platform/platform.ts';
import { UmengPlatform } from './UmengPlatform.ts';

const told = vi.fn();

beforeEach(() => {
  storage.clear();
  told.mockClear();
  globals['wx'] = {};
  changePlatform({ umenTrackEvent: told });
});

afterEach(() => delete globals['wx']);

it('one-time events are not sent again after a restart', () => {
  const start = () => {
    UmengPlatform.init();
    UmengPlatform.onceTrackEvent('loading_start');
  };
  start();
  start();
  expect(told).toHaveBeenCalledOnce();
});
