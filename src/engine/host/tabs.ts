/** Tabs of the same game know each other by this name. */
const CHANNEL = 'quillmarsh';

/**
 * Only one tab of a browser plays: the one opened last. The others are told, once.
 */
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
