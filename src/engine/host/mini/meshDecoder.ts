/** Hosts can't run the WebAssembly decoder, so their packages contain uncompressed models. */
export const meshDecoder = null;
