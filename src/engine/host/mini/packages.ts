import { runtime } from './findRuntime.ts';

/** Folders that the host keeps apart until somebody needs them. */
let names: readonly string[] = [];
const coming = new Map<string, Promise<void>>();

export function usePackages(packages: readonly string[]): void {
  names = packages;
}

/** Brings a package once. Rejects when it doesn't come; the next one tries again. */
export function bringPackage(name: string, onProgress?: (percent: number) => void): Promise<void> {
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

/** Nothing of a package can be read before it's there. */
export async function bringPackageOf(path: string): Promise<void> {
  const name = path.slice(0, path.indexOf('/'));
  if (names.includes(name)) await bringPackage(name);
}
