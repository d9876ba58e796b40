/** The name of the channel through which the game's tabs communicate. */
const CHANNEL = 'quillmarsh';

/** Only one tab plays at a time: the one that was opened last. `onLost` is called once in the others. */
export function claimTab(onLost: () => void): void {
  if (typeof window === 'undefined' || typeof BroadcastChannel === 'undefined') return;
  const channel = new BroadcastChannel(CHANNEL);
  channel.onmessage = () => {
    channel.close();
    onLost();
  };
  channel.postMessage('opened');
}

export function reloadPage(): void {
  if (typeof window !== 'undefined') window.location.reload();
}
