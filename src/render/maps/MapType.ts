/** The scenes of the maps. Map 100, the tutorial's, has none of its own. */
export enum MapType {
  MAP_103,
  MAP_106,
  Map_100,
}
