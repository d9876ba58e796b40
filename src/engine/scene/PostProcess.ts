import type { ScreenShader } from '../materials/ScreenShader.ts';
import type { ShaderData } from '../materials/ShaderData.ts';

/** The functions that an effect can use on the camera's picture. */
export interface PostProcessContext {
  /** Draws the picture anew through a shader. */
  blit(shader: ScreenShader, data: ShaderData): void;
}

export interface PostProcessEffect {
  /** Called once per drawn frame. */
  render(context: PostProcessContext): void;
}

/** The post-processing effects of a camera, applied one after another. */
export class PostProcess {
  private readonly $effects: PostProcessEffect[] = [];

  get effects(): readonly PostProcessEffect[] {
    return this.$effects;
  }

  addEffect(effect: PostProcessEffect): void {
    if (!this.$effects.includes(effect)) this.$effects.push(effect);
  }
}
