/** What the player does: touches, typed text, and whether the game is in the foreground. */
export function playerCalls() {
  const listeners = {};
  const on = name => tell => void (listeners[name] ??= []).push(tell);
  const raise = (name, news) => (listeners[name] ?? []).forEach(tell => tell(news));

  const touch = ({ identifier, clientX, clientY, pageX, pageY, force }) => ({ identifier, clientX, clientY, pageX, pageY, force });
  for (const [event, name] of [['touchstart', 'TouchStart'], ['touchmove', 'TouchMove'], ['touchend', 'TouchEnd'], ['touchcancel', 'TouchCancel']]) {
    window.addEventListener(event, ({ target, touches, changedTouches, timeStamp }) => {
      if (target instanceof window.HTMLCanvasElement) raise(name, { touches: [...touches].map(touch), changedTouches: [...changedTouches].map(touch), timeStamp });
    });
  }
  window.addEventListener('resize', () => raise('WindowResize', { windowWidth: window.innerWidth, windowHeight: window.innerHeight }));

  // The host's own text field above its keyboard.
  const line = Object.assign(window.document.createElement('input'), { id: 'keyboard', hidden: true });
  window.document.body.append(line);
  const close = () => {
    if (line.hidden) return;
    line.hidden = true;
    raise('KeyboardComplete', { value: line.value });
  };
  line.oninput = () => raise('KeyboardInput', { value: line.value });
  line.onkeydown = ({ key }) => {
    if (key !== 'Enter') return;
    raise('KeyboardConfirm', { value: line.value });
    close();
  };

  const names = ['TouchStart', 'TouchMove', 'TouchEnd', 'TouchCancel', 'WindowResize', 'Show', 'Hide', 'KeyboardInput', 'KeyboardConfirm', 'KeyboardComplete', 'AudioInterruptionBegin', 'AudioInterruptionEnd'];
  return {
    raise,
    calls: {
      ...Object.fromEntries(names.map(name => [`on${name}`, on(name)])),
      showKeyboard: ({ defaultValue = '', maxLength = 100 }) => {
        Object.assign(line, { hidden: false, value: defaultValue, maxLength });
        line.focus();
      },
      hideKeyboard: close,
    },
  };
}
