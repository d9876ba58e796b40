import { loader } from '../engine/assets/Loader.ts';
import { globals } from '../engine/host/page.ts';
import { Random } from '../engine/core/random.ts';
import { reportOnce } from '../engine/core/report.ts';
import { storage } from '../engine/host/storage.ts';
import type { Vector3 } from '../engine/math/Vector3.ts';
import type { Node3D } from '../engine/scene/Node3D.ts';
import type { SoundChannel } from '../engine/sound/SoundChannel.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { clock } from '../engine/time/clock.ts';
import { timer } from '../engine/time/timer.ts';
import { EventMgr } from './events/EventMgr.ts';
import { EventName } from './events/EventName.ts';
import { GameConst } from './GameConst.ts';
import { soundFile } from './soundFile.ts';

type SoundTable = Record<string, { value: string | string[]; soundPath: string }>;

const TABLE = 'cfg/sound.json';

/** The folder with the sounds of matches. */
const MATCH = 'soundsP2';
/** Ambient sounds, which play together with the music. During all other sounds of a match the music is lowered by 9 dB. */
const OF_PLACES = /^(place|portalKeep|transferGateOpen)/;
const BEHIND = 10 ** (-9 / 20);
/** The sound that plays while the player hides. It lowers the music by 24 dB. */
const HEART = 'heartBeat';
const HUSHED = 10 ** (-24 / 20);
/** Distance up to which a sound is heard at full volume. At twice the distance it's half as loud. */
const FULL_UP_TO = 12;
/** Sounds that are farther away than this don't lower the music. */
const NEAR = 24;
/** If the same sound is requested again within this time, it isn't played twice: that would only make it louder. */
const TWIN_MS = 50;
/** The number of `loops` of a sound that repeats until it's stopped. */
const ENDLESS = 0;

/** The kinds of music, with their names in the sound table. */
const MUSIC: Record<number, string> = {
  1: 'bgmTheme',
  2: 'bgmModeHider',
  3: 'logo_bgm',
  4: 'bgmModeHunter',
  5: 'bgmModeHider2',
  6: 'bgmModeHunter2',
};

/** Separate from the match's random numbers, so that sounds can't change how a match with a given seed goes. */
const soundRandom = new Random();

/** Plays music by its kind and sounds by their names. The player can switch all of it off, which the device remembers. */
export class SoundMgr {
  static readonly instance = new SoundMgr();

  /** Whether music should be playing: it was started and not stopped. */
  isBGM = false;
  /** The kind of music last started. */
  curType = 1;
  /** The node at whose position the player hears the match. */
  ear?: Node3D;
  private readonly s_setSound = 's_setSound';
  private $isOpenVoice: boolean;
  /** For each file: when it last started, and on which channel. */
  private readonly latest = new Map<string, { at: number; channel: SoundChannel }>();

  constructor() {
    const stored = storage.get(this.s_setSound);
    this.$isOpenVoice = !stored || stored === '1';
    EventMgr.instance.on(EventName.SOUND_MGR_PLAY_BTN_CLICK, this, this.playBtnClick);
  }

  get isOpenVoice(): boolean {
    return this.$isOpenVoice;
  }

  set isOpenVoice(isOn: boolean) {
    this.$isOpenVoice = isOn;
    if (!isOn) this.stopBGM();
    storage.set(this.s_setSound, isOn ? '1' : '0');
  }

  /** Empty on purpose: the engine already pauses music while the page is hidden. */
  init(): void {}

  /** Starts music and stops the previous one. Delayed sounds that haven't started yet are cancelled. */
  playBGM(type = 1, loops = ENDLESS, delayMs = 10): void {
    if (GameConst.DebugLog) console.log('music', this.$isOpenVoice, this.curType, type);
    if (!this.$isOpenVoice) return;
    if (this.isBGM) this.stopBGM();
    timer.clearAll(this);
    timer.once(delayMs, this, this.startMusic, [type, loops]);
  }

  stopBGM(): void {
    if (!this.isBGM) return;
    sounds.stopMusic();
    this.isBGM = false;
  }

  /** Returns no channel if there's a delay. */
  playSoundByName(name: string, delayMs = 0): SoundChannel | undefined {
    return this.playAfter(delayMs, name, 1);
  }

  /** Repeats a sound until it's stopped. */
  loopSound(name: string, delayMs = 0): SoundChannel | undefined {
    return this.playAfter(delayMs, name, ENDLESS);
  }

  /** Plays a sound once. The greater the distance, the lower the volume. */
  playSoundAt(place: Vector3, name: string, delayMs = 0): void {
    const url = this.getFullUrlByName(name);
    if (!url || !this.$isOpenVoice) return;
    if (delayMs === 0) return this.playFrom(place, name, url);
    const start = place.clone();
    timer.once(delayMs, this, () => this.playFrom(start, name, url));
  }

  /** The volume, from 0 to 1, of a sound at this place. */
  loudnessAt(place: Vector3): number {
    return Math.min(1, FULL_UP_TO / Math.max(FULL_UP_TO, this.ear?.transform.position.distanceTo(place) ?? 0));
  }

  stopSoundByName(name: string): void {
    const url = this.getFullUrlByName(name);
    if (url) sounds.stopSound(url);
  }

  playBtnClick(): void {
    this.playSoundByName('clickGeneral');
  }

  /** Empty when the table has no such sound, or none for this runtime. */
  getFullUrlByName(name: string): string {
    const table = loader.getRes<SoundTable>(TABLE);
    const row = table?.[name];
    if (!row) {
      reportOnce(`sound ${name}`, table ? `表中没有记录这个音效：${name}` : '不存在音效表');
      return '';
    }
    const file = Array.isArray(row.value) ? soundRandom.pick(row.value) : row.value;
    const url = file ? soundFile(row.soundPath, file) : '';
    return url.includes(globals['conch'] === undefined ? 'mp3' : 'ogg') ? url : '';
  }

  private startMusic(type: number, loops: number): void {
    const url = this.getFullUrlByName(MUSIC[type] ?? '');
    if (!url || !this.$isOpenVoice) return;
    sounds.playMusic(url, loops);
    this.isBGM = true;
    this.curType = type;
  }

  private playAfter(delayMs: number, name: string, loops: number): SoundChannel | undefined {
    const url = this.getFullUrlByName(name);
    if (!url || !this.$isOpenVoice) return undefined;
    if (delayMs === 0) return this.play(name, url, loops);
    timer.once(delayMs, this, () => this.play(name, url, loops));
    return undefined;
  }

  private playFrom(place: Vector3, name: string, url: string): void {
    this.play(name, url, 1, this.loudnessAt(place));
  }

  private play(name: string, url: string, loops: number, volume = 1): SoundChannel | undefined {
    const now = clock.now();
    const last = this.latest.get(url);
    const isTwin = loops === 1 && last !== undefined && !last.channel.isStopped && now - last.at < TWIN_MS;
    const channel = isTwin ? last.channel : sounds.playSound(url, loops);
    if (!channel) return undefined;
    channel.volume = isTwin ? Math.max(channel.volume, volume) : volume;
    channel.musicLeft = this.musicBeside(name, channel.volume);
    if (!isTwin) this.latest.set(url, { at: now, channel });
    return channel;
  }

  private musicBeside(name: string, volume: number): number {
    if (name === HEART) return HUSHED;
    const isOfMatch = loader.getRes<SoundTable>(TABLE)?.[name]?.soundPath === MATCH;
    return isOfMatch && !OF_PLACES.test(name) && volume >= FULL_UP_TO / NEAR ? BEHIND : 1;
  }
}
