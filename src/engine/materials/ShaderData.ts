/** The values for a shader's uniforms, by name. */
export class ShaderData {
  /** Engine only: the values as three.js takes them. */
  readonly uniforms: Record<string, { value: unknown }> = {};

  getNumber(name: string): number {
    return (this.uniforms[name]?.value as number | undefined) ?? 0;
  }

  setNumber(name: string, value: number): void {
    const uniform = this.uniforms[name];
    if (uniform) uniform.value = value;
    else this.uniforms[name] = { value };
  }
}
