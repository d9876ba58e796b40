import { globals } from '../engine/host/page.ts';

/** A class of the native shell. `call` returns its result at once; `callWithBack` passes it to a callback later. */
export interface NativeBridge {
  call(method: string, ...args: unknown[]): unknown;
  callWithBack(answer: (text: unknown) => void, method: string, ...args: unknown[]): void;
}

/** The Android shell's runtime, where the game runs inside it. */
interface NativeRuntime {
  setOnBackPressedFunction?(handler: () => void): void;
}

interface PlatformClassFactory {
  createClass(name: string): NativeBridge;
}

export interface NativeShell {
  bridge: NativeBridge;
  ads: NativeBridge;
}

/** Finds the native shell's two classes. Undefined outside the shell. */
export function findNativeShell(): NativeShell | undefined {
  const runtime = globals['conch'] as NativeRuntime | undefined;
  const factory = globals['PlatformClass'] as PlatformClassFactory | undefined;
  if (!runtime || !factory) return undefined;
  const shell = { bridge: factory.createClass('demo.JSBridge'), ads: factory.createClass('demo.ADMgr') };
  runtime.setOnBackPressedFunction?.(() => shell.bridge.callWithBack(() => {}, 'exitGame'));
  return shell;
}
