import type { ScreenShader } from '../materials/ScreenShader.ts';
import type { ShaderData } from '../materials/ShaderData.ts';

/** What an effect may do with the picture that the camera has just drawn. */
export interface PostProcessContext {
  /** Draws the picture anew through a shader. */
  blit(shader: ScreenShader, data: ShaderData): void;
}

export interface PostProcessEffect {
  /** Once a rendered frame. */
  render(context: PostProcessContext): void;
}

/** Effects over the whole picture of a camera, one after the other. */
export class PostProcess {
  private readonly list: PostProcessEffect[] = [];

  get effects(): readonly PostProcessEffect[] {
    return this.list;
  }

  addEffect(effect: PostProcessEffect): void {
    if (!this.list.includes(effect)) this.list.push(effect);
  }

  removeEffect(effect: PostProcessEffect): void {
    const at = this.list.indexOf(effect);
    if (at >= 0) this.list.splice(at, 1);
  }

  clear(): void {
    this.list.length = 0;
  }
}
