export function contactSheet(out: string, options?: { folder?: string; name?: string; width?: number; largest?: number; height?: number }): Promise<string[]>;
