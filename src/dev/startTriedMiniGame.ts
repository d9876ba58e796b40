// The entry point for mini-game hosts in tests. It makes some objects available by name.
import '../startMiniGame.ts';
import { engine } from '../engine/Engine.ts';
import { QuickChannel } from '../engine/host/mini/QuickChannel.ts';
import { globals } from '../engine/host/page.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { breathe } from '../engine/time/breathe.ts';
import { clock } from '../engine/time/clock.ts';
import { GameManager } from '../match/GameManager.ts';
import { NightPlayer } from './NightPlayer.ts';
import { playFor } from './playMatch.ts';
import { rounds } from './rounds.ts';

globals['MessageChannel'] ??= QuickChannel;
Object.assign(globals, { GameManager, NightPlayer, breathe, clock, engine, playFor, rounds, sounds });
