import { loader } from '../../engine/assets/Loader.ts';
import { globals } from '../../engine/host/page.ts';
import type { Node3D } from '../../engine/scene/Node3D.ts';
import type { SoundChannel } from '../../engine/sound/SoundChannel.ts';
import { sounds } from '../../engine/sound/sounds.ts';
import { timer } from '../../engine/time/timer.ts';
import { ConfigMgr } from '../../services/config/ConfigMgr.ts';
import { ConfigTables } from '../../services/config/ConfigTables.ts';
import { EventMgr } from '../../shell/events/EventMgr.ts';
import { EventName } from '../../shell/events/EventName.ts';
import { getTimeDelta } from '../../shell/numbers/values.ts';
import { platform } from '../../shell/platform/platform.ts';
import { SoundMgr } from '../../shell/SoundMgr.ts';
import { soundFile } from '../../shell/soundFile.ts';
import { BaseSystem } from '../../world/entity/BaseSystem.ts';

/** WeChat's own audio player, which it uses for these sounds. */
interface InnerAudio {
  src: string;
  autoplay: boolean;
  volume: number;
  play(): void;
  destroy(): void;
}

interface Entry {
  clips: readonly string[];
  interval: number;
  schedule: number;
  innerAudio: boolean;
  channel?: SoundChannel | InnerAudio;
  index: number;
}

/** Repeats a figure's sounds. They're louder the closer it is to the listener. */
export class ContinueSoundSystem extends BaseSystem {
  private targets: Node3D | null = null;
  private volumn = 1;
  private isRunning = false;
  private readonly entries = new Map<string, Entry>();

  setTagets(listener: Node3D): void {
    this.targets = listener;
    EventMgr.instance.on(EventName.MOVESOUND_END, this, this.clearAll);
  }

  addSound(name: string, clips: readonly string[], interval = 4000, innerAudio = false, startDelay = 1000): void {
    this.clearByName(name);
    const entry: Entry = { clips, interval, schedule: 0, innerAudio, index: -1 };
    this.entries.set(name, entry);
    this.volumn = this.distanceVolume();
    this.playNext(entry);
    if (!this.isRunning) timer.once(startDelay, this, this.start);
  }

  clearByName(name: string): void {
    const entry = this.entries.get(name);
    if (!entry) return;
    silence(entry);
    this.entries.delete(name);
  }

  clearAll(): void {
    for (const name of [...this.entries.keys()]) this.clearByName(name);
    this.stop();
    timer.clear(this, this.start);
    EventMgr.instance.off(EventName.MOVESOUND_END, this, this.clearAll);
  }

  private start(): void {
    this.isRunning = true;
    timer.frameLoop(1, this, this.tick);
  }

  private stop(): void {
    this.isRunning = false;
    timer.clear(this, this.tick);
  }

  private tick(): void {
    this.volumn = this.distanceVolume();
    if (this.entries.size === 0) this.stop();
    for (const entry of this.entries.values()) {
      if (entry.schedule >= entry.interval) {
        this.playNext(entry);
        entry.schedule = 0;
      } else {
        entry.schedule += getTimeDelta();
      }
      if (entry.channel) entry.channel.volume = this.volumn;
    }
  }

  private playNext(entry: Entry): void {
    entry.index = (entry.index + 1) % entry.clips.length;
    const clip = entry.clips[entry.index];
    if (!clip || !SoundMgr.instance.isOpenVoice) return;
    const url = soundFile('soundsP2', `${clip}.mp3`);
    if (entry.innerAudio && platform().isWechat) {
      const audio = (entry.channel ??= (globals['wx'] as { createInnerAudioContext(): InnerAudio }).createInnerAudioContext()) as InnerAudio;
      Object.assign(audio, { src: loader.formatUrl(url), autoplay: true, volume: this.volumn });
      audio.play();
    } else {
      entry.channel = sounds.playSound(url, 1);
      if (entry.channel) entry.channel.volume = this.volumn;
    }
  }

  private distanceVolume(): number {
    const sp = this.entity?.sp;
    if (!sp || !this.targets) return 1;
    const reach = Number(ConfigMgr.instance.getCfgValueByKey(ConfigTables.global, 'soundParam_b') ?? 30);
    const distance = this.targets.transform.position.distanceTo(sp.transform.position);
    return distance >= reach ? 0 : Math.floor(((0.99 * (reach - distance)) / reach + 0.01) * 100) / 100;
  }
}

function silence({ channel }: Entry): void {
  if (!channel) return;
  if ('destroy' in channel) channel.destroy();
  else channel.stop();
}
