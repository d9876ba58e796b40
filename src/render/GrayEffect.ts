import { ScreenShader } from '../engine/materials/ScreenShader.ts';
import { ShaderData } from '../engine/materials/ShaderData.ts';
import type { PostProcessContext, PostProcessEffect } from '../engine/scene/PostProcess.ts';
import { framesPassed } from '../engine/time/frames.ts';

const DEFAULT_SPEED = 1 / 180;

const GrayEffectFragmentShader = /* glsl */ `
uniform float u_Degree;
void main() {
  vec4 color = texture2D(u_MainTex, vUv);
  float mean = (color.r + color.g + color.b) / 3.0;
  gl_FragColor = vec4(color.rgb - (color.rgb - mean) * u_Degree, color.a);
}`;

/** Removes the colours from the picture, a little more with each frame. */
export class GrayEffect implements PostProcessEffect {
  readonly shader = new ScreenShader('GrayEffect', GrayEffectFragmentShader);
  readonly shaderData = new ShaderData();
  /** From 0, all colours, to 1, none. */
  private degree = 0;
  private speed = DEFAULT_SPEED;

  /** How much `degree` grows per frame. */
  setSpeed(step = DEFAULT_SPEED): void {
    this.speed = step;
  }

  render(context: PostProcessContext): void {
    if (this.degree < 1) {
      this.degree = Math.min(1, this.degree + this.speed * framesPassed());
      this.shaderData.setNumber('u_Degree', this.degree);
    }
    context.blit(this.shader, this.shaderData);
  }
}
