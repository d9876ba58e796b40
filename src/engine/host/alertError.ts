/** Shows the first uncaught error in an alert. Further ones are only logged, so that players don't have to close one alert after another. */
export function alertError(): void {
  window.addEventListener('error', function tell({ error }) {
    // Some notices of the browser itself have no error.
    if (!(error instanceof Error)) return;
    window.removeEventListener('error', tell);
    window.alert(error.stack ?? error.message);
  });
}
