/** Something to be loaded. */
export interface Awaited {
  url: string;
  /** Lower numbers are fetched first. What comes after the usual 1 leaves the line to others while there are any. */
  priority?: number;
}

interface Waiting<Item> {
  item: Item;
  done: (isThere: boolean) => void;
}

const USUAL = 1;
/** So few of those that nobody waits for yet travel at once: whoever comes in a hurry mustn't share the line with ten. */
const MOST_LATE = 3;

/** Lets so many things load side by side, each of them once, and those first that somebody waits for. */
export class LoadLine<Item extends Awaited> {
  private readonly queue: Waiting<Item>[] = [];
  private readonly running = new Map<string, Promise<boolean>>();
  private busy = 0;
  /** How many of them nobody waits for yet. */
  private late = 0;

  constructor(
    private readonly most: () => number,
    private readonly load: (item: Item) => Promise<boolean>,
    private readonly onArrival: () => void,
  ) {}

  get isIdle(): boolean {
    return this.busy === 0;
  }

  /** Resolves with whether it's there. Whoever asks for it meanwhile gets the same answer. */
  join(item: Item): Promise<boolean> {
    const { url } = item;
    const running = this.running.get(url);
    if (running) {
      this.hurry(item);
      return running;
    }
    const promise = new Promise<boolean>(done => this.enqueue({ item, done }));
    this.running.set(url, promise);
    this.next();
    return promise;
  }

  private enqueue(waiting: Waiting<Item>): void {
    const at = this.queue.findIndex(other => priorityOf(other.item) > priorityOf(waiting.item));
    this.queue.splice(at < 0 ? this.queue.length : at, 0, waiting);
  }

  /** Somebody needs now what was to come some time. */
  private hurry({ url, priority }: Item): void {
    const at = this.queue.findIndex(({ item }) => item.url === url && priorityOf(item) > priorityOf({ priority }));
    if (at < 0) return;
    const [waiting] = this.queue.splice(at, 1);
    this.enqueue({ ...waiting!, item: { ...waiting!.item, priority } });
  }

  private next(): void {
    while (this.busy < this.most() && this.queue.length > 0) {
      const isLate = priorityOf(this.queue[0]!.item) > USUAL;
      if (isLate && (this.busy > this.late || this.late === MOST_LATE)) return;
      this.busy++;
      if (isLate) this.late++;
      const { item, done } = this.queue.shift()!;
      void this.load(item).then(isThere => {
        this.busy--;
        if (isLate) this.late--;
        this.running.delete(item.url);
        done(isThere);
        this.next();
        this.onArrival();
      });
    }
  }
}

const priorityOf = ({ priority = USUAL }: Pick<Awaited, 'priority'>): number => priority;
