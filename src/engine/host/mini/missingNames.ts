// Defines global names that browsers have and mini-game hosts lack, as far as the game and its libraries need them. Must
// be imported first.
import '../olderLanguage.ts';
import { runtime, runtimeName, ownRuntime } from './findRuntime.ts';
import { GLOBALS } from './globals.ts';
import { countMs } from './countMs.ts';
import { Utf8Decoder, Utf8Encoder } from './utf8.ts';

const startedAt = Date.now();

const missing: Record<string, unknown> = {
  performance: { timeOrigin: startedAt, now: countMs(runtime.getPerformance?.(), startedAt) },
  TextDecoder: Utf8Decoder,
  TextEncoder: Utf8Encoder,
  AbortController: class {
    readonly signal = { aborted: false, addEventListener() {} };
    abort(): void {}
  },
  // The drawing libraries look at these while they are being loaded.
  navigator: { userAgent: '' },
  [runtimeName]: ownRuntime,
};

for (const [name, value] of Object.entries(missing)) GLOBALS[name] ??= value;
