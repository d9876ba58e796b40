import { storage } from '../../engine/host/storage.ts';
import { clock } from '../../engine/time/clock.ts';
import { GameConst } from '../../shell/GameConst.ts';
import { ServerData } from '../server/ServerData.ts';
import { isAlwaysPossible, joinChanges, type Change } from './changes.ts';

export interface NumberedChange {
  /** The device's time when it happened, or a little more, because each change needs another number. */
  number: number;
  /** The player's day, as counted by `TimeUtils.getDay`. Undefined if the server's time wasn't known yet. */
  day?: number;
  change: Change;
}

/** The most entries. Devices that can't reach the server for weeks would otherwise use more and more space. */
const MOST = 200;
const ID_LENGTH = 6;

const key = (): string => `${GameConst.uniStorageHead}_UNSENT`;

/** The changes on this device that the server may not have yet, numbered in their order. They're kept after the page is closed. */
export class UnsentChanges {
  private constructor(
    /** Tells the player's devices apart. */
    readonly device: string,
    /** The number of the latest change, whether it was sent or not. */
    public last: number,
    public list: readonly NumberedChange[],
  ) {}

  /** Undefined if this device has no list yet, or can't read it. */
  static load(): UnsentChanges | undefined {
    try {
      const { device, last, list } = JSON.parse(storage.get(key()) ?? '{}') as Partial<UnsentChanges>;
      return device && last !== undefined && list ? new UnsentChanges(device, last, list.filter(isWhole)) : undefined;
    } catch {
      return undefined;
    }
  }

  static start(): UnsentChanges {
    const unsent = new UnsentChanges(ServerData.instance.randomAccountId('', ID_LENGTH), 0, []);
    unsent.store();
    return unsent;
  }

  add(change: Change, day?: number): void {
    // A device without free space can't store which numbers it has used, so they must rise with the time.
    this.last = Math.max(this.last + 1, Math.floor(clock.now()));
    this.list = [...this.list, { number: this.last, day, change }];
    if (this.list.length > MOST) this.joinTwo();
    this.store();
  }

  /** Removes the changes up to this number, because the server has them. */
  forget(upTo: number): void {
    if (!this.list.some(({ number }) => number <= upTo)) return;
    this.list = this.list.filter(({ number }) => number > upTo);
    this.store();
  }

  /**
   * Joins two successive changes, if possible two matches of the same day. A purchase or claim that turns out to be impossible
   * would otherwise take the rewards of a match with it.
   */
  private joinTwo(): void {
    const isSafe = ({ day, change }: NumberedChange, i: number) => {
      const next = this.list[i + 1];
      return next !== undefined && next.day === day && isAlwaysPossible(change) && isAlwaysPossible(next.change);
    };
    const at = Math.max(0, this.list.findIndex(isSafe));
    const [first, second] = this.list.slice(at);
    this.list = this.list.toSpliced(at, 2, { ...second!, change: joinChanges(first!.change, second!.change) });
  }

  private store(): void {
    storage.set(key(), JSON.stringify(this));
  }
}

/** Whether an entry isn't damaged. A damaged one would stop the game at every start. */
const isWhole = (entry: Partial<NumberedChange> | null): boolean => typeof entry?.number === 'number' && entry.change instanceof Object;
