interface Picture {
  path: string;
  w: number;
  h: number;
}
export function ship(changed: Picture[], fresh: Picture[], places: { pictures: Picture[]; cache: string; shipped: string }): Promise<void>;
