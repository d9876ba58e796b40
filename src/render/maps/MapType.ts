/** The scenes of the maps. Map 100, the tutorial's, has none of its own. */
export enum MapType {
  MAP_103,
  MAP_106,
  Map_100,
}

/** The scene of a map. Undefined if no scene is listed for it: it then uses the castle's. */
export const mapTypeOf = (mapId: number): MapType | undefined => MapType[`MAP_${mapId}` as keyof typeof MapType];
