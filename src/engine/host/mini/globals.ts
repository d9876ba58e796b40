declare const GameGlobal: Record<string, unknown> | undefined;

/** The object that holds the global variables of the game's script. */
export const GLOBALS: Record<string, unknown> = typeof GameGlobal === 'undefined' ? (globalThis as unknown as Record<string, unknown>) : GameGlobal;
