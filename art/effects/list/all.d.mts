/** All effects. `ms` is how long an effect lasts; effects with `loops` stay until the game removes them. */
export const effects: readonly { name: string; ms?: number; loops?: true; layers?: readonly unknown[] }[];
