/** In place of `MessageChannel`, for matches that are played fast by hand. Timers would make each frame wait; one in eight is enough for files to come. */
export class QuickChannel {
  private static count = 0;
  readonly port1: { onmessage?: () => void; close(): void } = { close() {} };
  readonly port2 = {
    postMessage: () => {
      const tell = () => this.port1.onmessage?.();
      if (++QuickChannel.count % 8 === 0) setTimeout(tell);
      else void Promise.resolve().then(() => {}).then(tell);
    },
  };
}
