/**
 * Shows the first uncaught error in an alert, because the game may have stopped. Further ones are only logged, so that players
 * don't have to close one alert after another.
 */
export function alertError(): void {
  let hasTold = false;
  const tell = (error: unknown) => {
    if (hasTold || !isFault(error)) return;
    hasTold = true;
    window.alert(`游戏出错了。若无法继续，请刷新页面。\n\n${error}`);
  };
  window.addEventListener('error', ({ error }) => tell(error));
  window.addEventListener('unhandledrejection', ({ reason }) => tell(reason));
}

/**
 * Whether it's an error in the built game's script. Others come from browser extensions, or from apps that show the page and
 * run scripts of their own in it. A `DOMException` is the browser's refusal, for example to play a sound.
 */
function isFault(error: unknown): error is Error {
  return error instanceof Error && !(error instanceof DOMException) && !!error.stack?.includes(import.meta.url);
}
