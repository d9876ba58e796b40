import { runtime } from './findRuntime.ts';

/** Folders that are separate packages and must be loaded before use. */
let names: readonly string[] = [];
const coming = new Map<string, Promise<void>>();

export function usePackages(packages: readonly string[]): void {
  names = packages;
}

/** Loads a package once. Rejects if that fails; the next call then tries again. */
export function loadPackage(name: string, onProgress?: (percent: number) => void): Promise<void> {
  let known = coming.get(name);
  if (!known) {
    known = new Promise<void>((done, fail) => {
      if (!runtime.loadSubpackage || !names.includes(name)) return done();
      const task = runtime.loadSubpackage({ name, success: () => done(), fail });
      task?.onProgressUpdate(({ progress }) => onProgress?.(progress));
    });
    coming.set(name, known);
    known.catch(() => coming.delete(name));
  }
  return known;
}

/** Loads the package that contains this file, if there is one. */
export async function loadPackageOf(path: string): Promise<void> {
  const name = path.slice(0, path.indexOf('/'));
  if (names.includes(name)) await loadPackage(name);
}
