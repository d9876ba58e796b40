export function pythonWith(...modules: string[]): string;
