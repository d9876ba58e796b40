// Adds methods of JavaScript that the oldest supported browsers lack. Must be imported first. `tsconfig.json` names the same
// groups under `lib`, so that the compiler reports all others.
import 'core-js/es/array/at';
import 'core-js/es/array/find-last';
import 'core-js/es/array/find-last-index';
import 'core-js/es/array/to-reversed';
import 'core-js/es/array/to-sorted';
import 'core-js/es/array/to-spliced';
import 'core-js/es/array/with';
import 'core-js/es/object/has-own';
import 'core-js/es/string/at';
import 'core-js/es/string/replace-all';
import 'core-js/es/typed-array/at';
import 'core-js/es/typed-array/find-last';
import 'core-js/es/typed-array/find-last-index';
import 'core-js/es/typed-array/to-reversed';
import 'core-js/es/typed-array/to-sorted';
import 'core-js/es/typed-array/with';

// three.js uses weak references to forget objects that were never disposed. The game disposes all, so it also works without.
const globals = globalThis as { WeakRef?: unknown; FinalizationRegistry?: unknown };
globals.WeakRef ??= class {
  constructor(private readonly target: object) {}

  deref(): object {
    return this.target;
  }
};
globals.FinalizationRegistry ??= class {
  register(): void {}
  unregister(): void {}
};
