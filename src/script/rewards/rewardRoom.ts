/** Spacing and scale of a row of rewards, by the number of its cells. */
const ROOMS = [
  { upTo: 6, spacing: 200, scale: 1 },
  { upTo: 9, spacing: 140, scale: 0.7 },
  { upTo: Infinity, spacing: 100, scale: 0.5 },
];

export function rewardRoom(count: number): { spacing: number; scale: number } {
  return ROOMS.find(room => count <= room.upTo)!;
}
