/** `ms`: over within that time; `loops`: until it is taken away. */
export const effects: readonly { name: string; ms?: number; loops?: true; layers?: readonly unknown[] }[];
