/** Something to be loaded. */
export interface QueuedItem {
  url: string;
  /** Lower numbers are loaded first. Those above the default of 1 wait until nothing else is loading. */
  priority?: number;
}

interface Waiting<Item> {
  item: Item;
  done: (isThere: boolean) => void;
}

const USUAL = 1;
/**
 * Only this many items of low priority are loaded at the same time, so that an urgent one doesn't have to share the
 * connection with ten others.
 */
const MOST_LOW_PRIORITY = 3;

/** A queue for loading. Loads several items at the same time, each only once, and those with a low number first. */
export class LoadQueue<Item extends QueuedItem> {
  private readonly queue: Waiting<Item>[] = [];
  private readonly running = new Map<string, Promise<boolean>>();
  private busy = 0;
  /** The number of items with low priority that are loading now. */
  private lowPriorityCount = 0;

  constructor(
    private readonly most: () => number,
    private readonly load: (item: Item) => Promise<boolean>,
    private readonly onArrival: () => void,
  ) {}

  get isIdle(): boolean {
    return this.busy === 0;
  }

  /** Resolves with true if the item was loaded. Several requests for the same item share one result. */
  join(item: Item): Promise<boolean> {
    const { url } = item;
    const running = this.running.get(url);
    if (running) {
      this.moveForward(item);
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

  /** Moves an item forward in the queue if it's now requested with a higher priority. */
  private moveForward({ url, priority }: Item): void {
    const at = this.queue.findIndex(({ item }) => item.url === url && priorityOf(item) > priorityOf({ priority }));
    if (at < 0) return;
    const [waiting] = this.queue.splice(at, 1);
    this.enqueue({ ...waiting!, item: { ...waiting!.item, priority } });
  }

  private next(): void {
    while (this.busy < this.most() && this.queue.length > 0) {
      const isLowPriority = priorityOf(this.queue[0]!.item) > USUAL;
      if (isLowPriority && (this.busy > this.lowPriorityCount || this.lowPriorityCount === MOST_LOW_PRIORITY)) return;
      this.busy++;
      if (isLowPriority) this.lowPriorityCount++;
      const { item, done } = this.queue.shift()!;
      void this.load(item).then(isThere => {
        this.busy--;
        if (isLowPriority) this.lowPriorityCount--;
        this.running.delete(item.url);
        done(isThere);
        this.next();
        this.onArrival();
      });
    }
  }
}

const priorityOf = ({ priority = USUAL }: Pick<QueuedItem, 'priority'>): number => priority;
