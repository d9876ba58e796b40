/** Which scene a map is. Map 100 is the tutorial's and has none of its own. */
export enum MapType {
  MAP_103,
  MAP_106,
  Map_100,
}
