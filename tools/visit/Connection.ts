import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { JoinedFiles } from '../../src/engine/assets/JoinedFiles.ts';
import { breathe } from '../../src/engine/time/breathe.ts';
import { downloadSize } from '../build/packFiles.ts';

export interface ConnectionSpeed {
  bytesPerMs: number;
  latencyMs: number;
}

/** A phone's connection with 5 Mbit per second. */
export const PHONE: ConnectionSpeed = { bytesPerMs: 625, latencyMs: 100 };
/** A connection without any delay. */
export const WIRE: ConnectionSpeed = { bytesPerMs: Infinity, latencyMs: 0 };

interface Transfer {
  left: number;
  waitMs: number;
  arrive: () => void;
}

/**
 * Simulates a player's connection to a built game. Downloads take game time and not real time, so a busy machine doesn't change
 * the results.
 */
export class Connection {
  requests = 0;
  bytes = 0;
  private readonly transfers = new Set<Transfer>();
  /** Number of files whose size isn't known yet. */
  private unmeasured = 0;

  constructor(
    private readonly folder: string,
    private readonly speed: ConnectionSpeed,
  ) {}

  readonly source = new JoinedFiles(url => this.fetch(url)).read;

  /** Lets time pass. All running downloads share the connection. */
  async pass(ms: number): Promise<void> {
    while (this.unmeasured > 0) await breathe();
    const { bytesPerMs } = this.speed;
    const moving = [...this.transfers].filter(transfer => (transfer.waitMs -= ms) <= 0);
    for (const transfer of moving) {
      transfer.left -= (bytesPerMs * ms) / moving.length;
      if (transfer.left > 0) continue;
      this.transfers.delete(transfer);
      transfer.arrive();
    }
  }

  /** Downloads a file, which counts once it has arrived. */
  private async fetch(url: string): Promise<ArrayBuffer | 'missing'> {
    const content = readFileSync(join(this.folder, url));
    this.unmeasured++;
    const size = await downloadSize(url, content);
    this.unmeasured--;
    await new Promise<void>(arrive => this.transfers.add({ left: size, waitMs: this.speed.latencyMs, arrive }));
    this.requests++;
    this.bytes += size;
    return new Uint8Array(content).buffer;
  }
}
