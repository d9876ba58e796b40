/** A hunter's hatred of the player by each sense, as text. */
export function hatredLines(id: number, total: number, hearing: number, vision: number, attribute: number, machine: number): string {
  return [`id:${id}`, `总仇恨值:${total}`, `听觉仇恨值:${hearing}`, `视觉仇恨值:${vision}`, `属性仇恨值:${attribute}`, `机关仇恨值:${machine}`].join('\n');
}
