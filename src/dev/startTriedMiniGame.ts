// The way in on mini-game hosts, with what a test asks of the game.
import '../startMiniGame.ts';
import { globals } from '../engine/host/page.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { clock } from '../engine/time/clock.ts';
import { GameManager } from '../match/GameManager.ts';
import { playFor } from './playMatch.ts';
import { rounds } from './rounds.ts';

Object.assign(globals, { GameManager, clock, playFor, rounds, sounds });
