import { beforeEach, expect, it, vi } from 'vitest';
import { Vector3 } from '../../engine/math/Vector3.ts';
import { freshEngine, pass } from '../../engine/testing.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { PlaceVoices } from './PlaceVoices.ts';

const heard: string[] = [];
const ear = new Vector3();
const pond = { sound: 'pond', middle: new Vector3(0, 0, 0), reach: 10 };
const graves = { sound: 'graves', middle: new Vector3(16, 0, 0), reach: 10 };
const voices = new PlaceVoices([pond, graves], () => ear);

beforeEach(() => {
  freshEngine();
  heard.length = 0;
  vi.spyOn(SoundMgr.instance, 'playSoundByName').mockImplementation(name => void heard.push(name));
  voices.stop();
  voices.start();
});

it('the ambient sound of a place plays at once, and again after a while', async () => {
  ear.set(1, 0, 0);
  await pass(1000);
  expect(heard).toEqual(['pond']);
  await pass(12_000);
  expect(heard).toEqual(['pond', 'pond']);
});

it('walking back and forth over a border does not repeat the sounds', async () => {
  for (let i = 0; i < 10; i++) {
    ear.set(i % 2 ? 7.5 : 8.5, 0, 0);
    await pass(250);
  }
  expect(heard).toHaveLength(1);
});

it('there are no ambient sounds between places and after the match', async () => {
  ear.set(0, 0, 30);
  await pass(1000);
  ear.set(0, 0, 0);
  EventMgr.instance.event(EventName.MOVESOUND_END);
  await pass(20_000);
  expect(heard).toEqual([]);
});
