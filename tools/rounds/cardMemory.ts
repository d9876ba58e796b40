import type { Page } from 'playwright-core';

declare global {
  interface Window {
    /** Bytes of textures on the graphics card: now, and the highest value. */
    cardMemory: { now: number; most: number };
  }
}

const MB = 1e6;

/** Computes the memory of all textures from the page's start: four bytes per pixel, and a third more with mipmaps. */
export async function watchCardMemory(page: Page): Promise<void> {
  await page.addInitScript(() => {
    const memory = (window.cardMemory = { now: 0, most: 0 });
    const sizes = new WeakMap<WebGLTexture, number>();
    const withCopies = new WeakSet<WebGLTexture>();
    const card = WebGL2RenderingContext.prototype as unknown as Record<string, (...args: never[]) => unknown>;
    const watch = {
      set(texture: WebGLTexture | null, bytes: number): void {
        if (!texture) return;
        memory.now += bytes - (sizes.get(texture) ?? 0);
        memory.most = Math.max(memory.most, memory.now);
        sizes.set(texture, bytes);
      },
      // Methods, because the compiler wraps named functions in a helper that the page doesn't have.
      bound(gl: WebGL2RenderingContext, target: number): WebGLTexture | null {
        return gl.getParameter(target === gl.TEXTURE_2D ? gl.TEXTURE_BINDING_2D : gl.TEXTURE_BINDING_CUBE_MAP) as WebGLTexture | null;
      },
      before(name: string, hear: (gl: WebGL2RenderingContext, args: never[]) => void): void {
        const run = card[name]!;
        card[name] = function (this: WebGL2RenderingContext, ...args) {
          hear(this, args);
          return run.apply(this, args);
        };
      },
    };
    watch.before('texStorage2D', (gl, [target, levels, , width, height]: number[]) => {
      const texture = watch.bound(gl, target!);
      if (texture && levels! > 1) withCopies.add(texture);
      const sides = target === gl.TEXTURE_2D ? 1 : 6;
      watch.set(texture, sides * width! * height! * 4 * (levels! > 1 ? 4 / 3 : 1));
    });
    watch.before('texImage2D', (gl, args: unknown[]) => {
      const [target, level] = args as [number, number];
      if (target !== gl.TEXTURE_2D || level !== 0) return;
      const { width, height } = args.length >= 9 ? { width: args[3] as number, height: args[4] as number } : (args[5] as ImageBitmap);
      watch.set(watch.bound(gl, target), width * height * 4);
    });
    watch.before('generateMipmap', (gl, [target]: number[]) => {
      const texture = watch.bound(gl, target!);
      if (!texture || withCopies.has(texture)) return;
      withCopies.add(texture);
      watch.set(texture, ((sizes.get(texture) ?? 0) * 4) / 3);
    });
    watch.before('deleteTexture', (_gl, [texture]: (WebGLTexture | null)[]) => watch.set(texture ?? null, 0));
  });
}

/** The highest value since the last call. */
export function highestMB(page: Page): Promise<number> {
  return page.evaluate(mega => {
    const { most, now } = window.cardMemory;
    window.cardMemory.most = now;
    return Math.round(most / mega);
  }, MB);
}
