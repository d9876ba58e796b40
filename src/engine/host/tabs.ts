/** The name of the channel through which the game's tabs communicate. */
const CHANNEL = 'quillmarsh';

/** Makes this the only tab in which the game runs. `onLost` is called once, when the game is opened in another tab. */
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
