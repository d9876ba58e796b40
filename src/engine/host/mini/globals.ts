declare const GameGlobal: Record<string, unknown> | undefined;

/** The object whose members are known everywhere in the game's script. */
export const GLOBALS: Record<string, unknown> = typeof GameGlobal === 'undefined' ? (globalThis as unknown as Record<string, unknown>) : GameGlobal;
