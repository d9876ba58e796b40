/** Hosts run no WebAssembly out of a script, so models travel to them as they are. */
export const meshDecoder = null;
