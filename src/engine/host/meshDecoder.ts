import { MeshoptDecoder } from 'three/addons/libs/meshopt_decoder.module.js';

/** Unpacks the vertices and triangles that the build has packed. */
export const meshDecoder: typeof MeshoptDecoder | null = MeshoptDecoder;
