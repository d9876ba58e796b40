import type { Answers, Runtime } from './Runtime.ts';

/** vivo's functions that differ from those of other hosts. */
interface Vivo {
  readFile(option: { uri: string; encoding: 'binary' } & Answers<{ text: ArrayBuffer | Uint8Array }>): void;
  getStorageSync(option: { key: string }): unknown;
  setStorageSync(option: { key: string; value: string }): void;
  deleteStorageSync(option: { key: string }): void;
  loadFont(name: string, path: string): unknown;
}

const FONT = 'Quillmarsh';

/** vivo's calls under the usual names. */
export function asOnVivo(own: Vivo): Partial<Runtime> {
  return {
    getFileSystemManager: () => ({
      readFile: ({ filePath, success, fail }) => {
        const read = ({ text }: { text: ArrayBuffer | Uint8Array }) => success?.({ data: ArrayBuffer.isView(text) ? (text.slice().buffer as ArrayBuffer) : text });
        own.readFile({ uri: filePath, encoding: 'binary', success: read, fail });
      },
    }),
    getStorageSync: key => own.getStorageSync({ key }),
    setStorageSync: (key, value) => own.setStorageSync({ key, value }),
    removeStorageSync: key => own.deleteStorageSync({ key }),
    loadFont: path => {
      own.loadFont(FONT, path);
      return FONT;
    },
  };
}
