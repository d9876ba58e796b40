import { loader } from '../engine/assets/Loader.ts';
import { globals } from '../engine/host/page.ts';
import { reportOnce } from '../engine/core/report.ts';
import { storage } from '../engine/host/storage.ts';
import type { SoundChannel } from '../engine/sound/SoundChannel.ts';
import { sounds } from '../engine/sound/sounds.ts';
import { timer } from '../engine/time/timer.ts';
import { EventMgr } from './events/EventMgr.ts';
import { EventName } from './events/EventName.ts';
import { GameConst } from './GameConst.ts';
import { randomInArray } from './numbers/chance.ts';

type SoundTable = Record<string, { value: string | string[]; soundPath: string }>;

const TABLE = 'cfg/sound.json';

/** The sound table's name of each kind of music. */
const MUSIC: Record<number, string> = {
  1: 'bgmTheme',
  2: 'bgmModeHider',
  3: 'logo_bgm',
  4: 'bgmModeHunter',
  5: 'bgmModeHider2',
  6: 'bgmModeHunter2',
};

/** Music by its kind and effects by their names, behind one switch that the device remembers. */
export class SoundMgr {
  static readonly instance = new SoundMgr();

  /** Music was started and not stopped since. */
  isBGM = false;
  /** The kind of music last started. */
  curType = 1;
  private readonly s_setSound = 's_setSound';
  private isOn: boolean;

  constructor() {
    const stored = storage.get(this.s_setSound);
    this.isOn = !stored || stored === '1';
    EventMgr.instance.on(EventName.SOUND_MGR_PLAY_BTN_CLICK, this, this.playBtnClick);
  }

  get isOpenVoice(): boolean {
    return this.isOn;
  }

  set isOpenVoice(isOn: boolean) {
    this.isOn = isOn;
    if (!isOn) this.stopBGM();
    storage.set(this.s_setSound, isOn ? '1' : '0');
  }

  /** Music rests while the page is hidden; the engine does that for every host. */
  init(): void {}

  /** Starts other music. Effects that were still to come are dropped with what was before. */
  playBGM(type = 1, loops = 0, delayMs = 10): void {
    if (GameConst.DebugLog) console.log('music', this.isOn, this.curType, type);
    if (!this.isOn) return;
    if (this.isBGM) this.stopBGM();
    timer.clearAll(this);
    timer.once(delayMs, this, this.startMusic, [type, loops]);
  }

  stopBGM(): void {
    if (!this.isBGM) return;
    sounds.stopMusic();
    this.isBGM = false;
  }

  /** `loops` 0 plays until it's stopped. A delayed sound gives no channel. */
  playSoundByName(name: string, delayMs = 0, loops = 1): SoundChannel | undefined {
    const url = this.getFullUrlByName(name);
    if (!url || !this.isOn) return undefined;
    if (delayMs === 0) return sounds.playSound(url, loops);
    timer.once(delayMs, this, this.playLater, [url, loops], false);
    return undefined;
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
    const file = Array.isArray(row.value) ? randomInArray(row.value) : row.value;
    if (!file) return '';
    if (globals['conch'] === undefined) return file.includes('mp3') ? `${row.soundPath}/${file}` : '';
    const spoken = `appSounds/${file}`.replace('.mp3', '.ogg');
    return spoken.includes('ogg') ? spoken : '';
  }

  private startMusic(type: number, loops: number): void {
    const url = this.getFullUrlByName(MUSIC[type] ?? '');
    if (!url || !this.isOn) return;
    sounds.playMusic(url, loops);
    this.isBGM = true;
    this.curType = type;
  }

  private playLater(url: string, loops: number): void {
    sounds.playSound(url, loops);
  }
}
