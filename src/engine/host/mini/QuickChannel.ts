/**
 * A replacement for `MessageChannel` in simulated matches. A timer for each message would slow down every frame, but some
 * are needed so that files can be loaded: one in eight.
 */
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
